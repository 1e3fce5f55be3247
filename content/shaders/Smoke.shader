// Soft round clouds before what is behind them.
queue 3000
blend alpha
depth read
cull none
shadow none
colour _Color #ffffff
number _Lamps 0                     // how far it takes the light of the lamps around it, 0..1
number _Billows 0                   // how far it rolls up into lumps, 0..1

--- vertex
out vec3 lit;
void main() {
    PlaceVertex();
    lit = vec3(1.);
    if (_Lamps <= 0.) return;
    vec4 nearer = _ToClip * vec4(mix(place, _Eye.xyz, .1), 1.);                // else the road cuts it off along a line
    gl_Position.z = nearer.z / nearer.w * gl_Position.w;
    vec3 sum = ambient * 2. + .12;
    for (int i = 0; i < _LampCount * 3; i += 3) {             // light goes through a cloud: no side of it is dark
        vec4 lamp = _LampRows[i], shine = _LampRows[i + 1], way = _LampRows[i + 2];
        vec3 to = lamp.xyz - place;
        float part = dot(to, to) * lamp.w, fade = max(1. - part * part, 0.);
        float cone = clamp((dot(-normalize(to + 1e-5), way.xyz) - shine.w) * way.w, 0., 1.);
        sum += shine.rgb * fade * fade / (1. + part * 12.) * cone * .55;
    }
    vec3 seen = sqrt(sum / (1. + sum));
    seen = mix(seen, vec3(max(seen.r, max(seen.g, seen.b))), .7) * 1.45;             // white stays white below orange lamps, or it looks like sand
    lit = mix(vec3(1.), min(seen, 1.), _Lamps);
}
--- fragment
in vec3 lit;
// The sine of whole turns, a thousandth exact: far quicker than the function.
vec2 Wave(vec2 turns) {
    turns = fract(turns + .5) * 2. - 1.;
    vec2 wave = 4. * turns * (1. - abs(turns));
    return wave * (.775 + .225 * abs(wave));
}

void main() {
    vec2 from = uv * 2. - 1.;
    float soft = max(1. - length(from), 0.);
    vec4 tint = colour * _Color;
    float veil = soft * soft * (3. - 2. * soft);
    if (_Billows > 0.) {
        vec2 waves = Wave(vec2(from.x * .621 + from.y * .271 + .159, from.y * .732 - from.x * .334));
        float lump = .5 + .5 * waves.x * waves.y;
        veil = mix(veil, smoothstep(0., .85, soft - .24 * lump), _Billows);
        tint.rgb *= 1. - .16 * lump * _Billows;
    }
    tint.a *= veil;
    result = vec4(Fogged(tint.rgb * lit, place) * tint.a, tint.a);
}
