// Wet asphalt: grain that is drawn out along the road, two dried tracks a lane, paint, head lights, the sky in the puddles.
queue 2100
shadow none
uses Course/Air
texture _Noise
--- vertex
out vec3 lit, air, mirrored;
out float open;
void main() {
    place = _Position;
    vec3 d = normalize(place - _Eye.xyz);
    uv = _Uv;
    lit = _Light.rgb * _Light.rgb;
    open = _Light.a;
    air = Mist(d, open);
    mirrored = SkyAt(normalize(vec3(d.x, .16 - d.y, d.z))) * open + lit * .12;
    gl_Position = _ToClip * vec4(place, 1.);
}
--- fragment
in vec3 lit, air, mirrored;
in float open;
float Line(float x, float w, float pixel) { return clamp((w - abs(x)) / pixel + .5, 0., 1.) * min(2. * w / pixel, 1.); }
vec3 TailLight(vec3 p, vec4 car, vec4 ahead) {
    vec3 r = p - car.xyz;
    float back = dot(r, ahead.xyz) + 1.15, aside = dot(r, vec3(ahead.z, 0., -ahead.x));
    return vec3(1., .02, .015) * exp2(-back * back * (back > 0. ? 9. : 2.2) - aside * aside * 3.) * .1 * car.w;
}
void main() {
    vec3 d = place - _Eye.xyz;
    float far = length(d), low = clamp(-d.y / far, 0., 1.), pixel = far * _Screen.z;
    float grain = texture(_Noise, vec2(uv.x * .6, uv.y * .035)).r, water = texture(_Noise, uv * vec2(.16, .045)).g;
    float tracks = exp2(-pow(abs(abs(uv.x) - .62) - .28, 2.) * 40.);
    float wet = open * smoothstep(.3, .75, water + tracks * .12);
    float white = Line(abs(uv.x) - 1.13, .035, pixel), orange = Line(abs(uv.x) - .045, .02, pixel), worn = .55 + .45 * grain;
    vec3 paint = vec3(.62) * white + vec3(.95, .36, .05) * orange;
    float painted = max(white, orange) * worn, head = HeadLight(place);
    vec3 base = mix(vec3(.085, .086, .094) * (.72 + .56 * grain) * (1. - .4 * wet), paint, painted);
    vec3 light = lit * 3. + TailLight(place, _Car, _Ahead) + TailLight(place, _Car2, _Ahead2);
    vec3 c = base * (light + head * 1.3 * vec3(1., .94, .82)) + paint * painted * (head * .4 + .06);
    float edge = 1. - low;
    edge *= edge;
    edge *= edge;
    float f = (.03 + .5 * edge * edge) * mix(.3, 1.15, wet);
    c += mirrored * f * (1. - .6 * painted);
    result = Seen(mix(c, air, FogAt(far)));
}
