// Wet asphalt: grain that is drawn out along the road, two dried tracks a lane, paint, head lights, the sky in the puddles. Software
// drivers work out each pixel of it, half the picture: what changes slowly is worked out in the corners.
queue 2100
shadow none
keywords NEAR                         // for cameras close to the ground, which see the corners
uses Course/Air
texture _Noise
--- both
vec3 SkyInWater(vec3 way, float open, vec3 lit) { return SkyAt(normalize(vec3(way.x, .16 - way.y, way.z))) * open + lit * .12; }
float Gloss(float low) {              // `low`: 0 along the road, 1 straight down
    float edge = 1. - low;
    edge *= edge;
    edge *= edge;
    return .03 + .5 * edge * edge;
}
--- vertex
out vec3 lit, air, mirrored, lamps;
out vec3 slow;                        // openness, fog, gloss
out float far;
void main() {
    place = _Position;
    uv = _Uv;
    lit = _Light.rgb * _Light.rgb;
    vec3 d = place - _Eye.xyz;
    far = length(d);
    d /= far;
    air = Mist(d, _Light.a);
    mirrored = SkyInWater(d, _Light.a, lit);
    lamps = HeadLight(place);
    slow = vec3(_Light.a, FogAt(far), Gloss(clamp(-d.y, 0., 1.)));
    gl_Position = _ToClip * vec4(place, 1.);
}
--- fragment
in vec3 lit, air, mirrored, lamps;
in vec3 slow;
in float far;
float Line(float x, float w, float pixel) { return clamp((w - abs(x)) / pixel + .5, 0., 1.) * min(2. * w / pixel, 1.); }
void main() {
    float grain = texture(_Noise, vec2(uv.x * .6, uv.y * .035)).r, water = texture(_Noise, uv * vec2(.16, .045)).g;
#ifdef NEAR
    vec3 d = place - _Eye.xyz;
    float away = length(d), thick = FogAt(away), gloss = Gloss(clamp(-d.y / away, 0., 1.));
    vec3 behind = Mist(d / away, slow.x), water_ = SkyInWater(d / away, slow.x, lit), head = HeadLight(place);
#else
    float away = far, thick = slow.y, gloss = slow.z;
    vec3 behind = air, water_ = mirrored, head = lamps;
#endif
    float pixel = away * _Screen.z, x = abs(uv.x), track = abs(x - .62) - .28, dry = max(1. - track * track * 24., 0.);
    float wet = slow.x * smoothstep(.3, .75, water + dry * .12);
    float white = Line(x - 1.13, .035, pixel), orange = Line(x - .045, .02, pixel), painted = max(white, orange) * (.55 + .45 * grain);
    vec3 paint = vec3(.62) * white + vec3(.95, .36, .05) * orange;
    vec3 base = mix(vec3(.085, .086, .094) * ((.72 + .56 * grain) * (1. - .4 * wet)), paint, painted);
    vec3 c = base * (lit * 3. + head * vec3(1.3, 1.22, 1.07)) + paint * (painted * (head * .4 + .06));
    c += water_ * (gloss * mix(.3, 1.15, wet) * (1. - .6 * painted));
    result = Seen(mix(c, behind, thick));
}
