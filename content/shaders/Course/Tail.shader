// What the road shows of a car in front of it: the dark of its body, the glow of its tail lamps and their line in the water, all
// softer with the distance. A flat patch behind the car.
queue 2150
blend alpha
depth read
cull none
shadow none
texture _Noise
--- vertex
out vec2 spot;                        // units: to the right of the car's middle, behind its tail
void main() {
    place = (_Model * vec4(_Position, 1.)).xyz;
    spot = vec2(_Position.x, -_Position.z - .95);
    gl_Position = _ToClip * vec4(place, 1.);
    gl_Position.z -= .0015 * gl_Position.w;                   // above a road that is no plane
}
--- fragment
in vec2 spot;
void main() {
    vec3 way = place - _Eye.xyz;
    float rise = -way.y / max(length(way.xz), .1), y = rise * max(spot.y, 0.), x = abs(spot.x);
    float wet = smoothstep(.25, .75, texture(_Noise, place.xz * .11).g), soft = .07 + max(spot.y, 0.) * .09;
    float body = smoothstep(.44 + soft, .44 - soft, x) * smoothstep(.56 + soft, .48 - soft, y) * smoothstep(-1.3, -.6, spot.y);
    float line = (y - .28) / (soft * 1.5 + .08), lamps = smoothstep(.42 + soft, .4 - soft, x) * exp2(-line * line) * step(0., spot.y);
    float glow = exp2(-spot.y * spot.y * (spot.y < 0. ? 9. : 1.7) - x * x * 3.5) * smoothstep(1.1, .6, x);
    result = vec4(vec3(1., .12, .1) * (lamps * (.02 + .07 * wet) + glow * .045), body * (.1 + .22 * wet));
}
