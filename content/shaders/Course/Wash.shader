// Coloured light from one lamp on the wet road: a pool below it, and a long gleam from it towards the eye, broken by puddles.
queue 2160
blend add
depth read
cull none
shadow none
uses Course/Air
texture _Noise
colour _Color #ffffff
number _Strength 1
vector _Lamp                          // where it is; w: units until it is half as strong
--- vertex
out float far;
void main() {
    place = _Position;
    uv = _Uv;
    far = distance(place, _Eye.xyz);
    gl_Position = _ToClip * vec4(place, 1.);
    gl_Position.z -= .0004 * gl_Position.w;
}
--- fragment
in float far;
void main() {
    float grain = texture(_Noise, vec2(uv.x * .6, uv.y * .035)).r, water = texture(_Noise, uv * vec2(.16, .045)).g;
    vec3 to = _Lamp.xyz - place, from = _Eye.xyz - place;
    float away = length(to), part = away / _Lamp.w;
    float pool = (.25 + to.y / away) / (1. + part * part * 3.) * (.55 + .5 * grain);
    // The road mirrors the lamp where it lies between the two, upright far more than sideways.
    vec2 way = normalize(to.xz), back = normalize(from.xz);
    float aside = length(way + back), steep = to.y / max(length(to.xz), .1) - from.y / max(length(from.xz), .1);
    float gleam = exp2(-aside * aside * 90. - steep * steep * 18.) * smoothstep(.25, .7, water) / (1. + part * .6);
    vec3 c = _Color.rgb * _Color.rgb * _Strength * (pool * .5 + gleam * 1.6) * exp2(-far * _Town.w);
    float most = max(max(c.r, c.g), c.b);
    result = vec4(mix(c, vec3(most), .45 * smoothstep(2., 9., most)) * 1.15 / (.6 + most), 1.);    // never a plain patch of full colour
}
