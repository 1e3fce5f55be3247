// Soft round clouds before what is behind them.
queue 3000
blend alpha
depth read
cull none
shadow none
colour _Color #ffffff
number _Lamps 0                     // how far it takes the light of the lamps around it, 0..1

--- vertex
out vec3 lit;
void main() {
    PlaceVertex();
    lit = vec3(1.);
    if (_Lamps <= 0.) return;
    vec3 sum = ambient * 2.;
    for (int i = 0; i < int(_LampCount.x); ++i) {             // light goes through a cloud: no side of it is dark
        vec3 to = _LampPlaces[i].xyz - place;
        float part = dot(to, to) * _LampPlaces[i].w, fade = max(1. - part * part, 0.);
        float cone = clamp((dot(-normalize(to + 1e-5), _LampWays[i].xyz) - _LampColours[i].w) * _LampWays[i].w, 0., 1.);
        sum += _LampColours[i].rgb * fade * fade / (1. + part * 12.) * cone * .55;
    }
    lit = mix(vec3(1.), sqrt(sum / (1. + sum)), _Lamps);
}
--- fragment
in vec3 lit;
void main() {
    float soft = max(1. - length(uv * 2. - 1.), 0.);
    vec4 tint = colour * _Color;
    tint.a *= soft * soft * (3. - 2. * soft);
    result = vec4(Fogged(tint.rgb * lit, place) * tint.a, tint.a);
}
