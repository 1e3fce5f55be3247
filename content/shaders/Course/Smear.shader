// The lights in the wet road: a long smear from the foot of each towards the eye, broken by puddles. It lies on the road, so that
// cars and rails hide it.
queue 2900
blend add
depth read
cull none
shadow none
uses Course/Air
texture _Noise
--- vertex
out vec3 c;
out vec4 lamp;                        // x, z of its foot, how deep it lies mirrored, half width
out float eye;                        // above the road
void main() {
    int k = gl_VertexID & 3;
    float ground = _Position.y - _Uv.y, wide = .1 + min(_Uv.x, 3.) * .17, deep = _Uv.y * 2.3 + .5;
    // Roads climb: the smear lies on a line from below the eye to the lamp's foot, which may stand higher than the eye.
    // Near the car it begins a little above the road, which would hide it from an eye close to the ground.
    float here = distance(_Eye.xyz, _Car.xyz) < 9. ? _Car.y + .045 - _Ahead.y * dot(_Car.xz - _Eye.xz, _Ahead.xz) : min(ground, _Eye.y - .15);
    vec3 d = _Position - _Eye.xyz;
    eye = max(_Eye.y - here, .05);
    float far = length(d.xz), t = k > 1 ? eye / (eye + deep) : 1.;   // share of the way to its foot
    vec2 across = vec2(d.z, -d.x) / far;
    place.xz = _Eye.xz + d.xz * t + across * wide * t * (k == 1 || k == 2 ? 1. : -1.);
    place.y = mix(here, ground, t) + .012 + .4 * t * (1. - t) * min(far * .03, 1.);
    lamp = vec4(_Position.xz, deep, wide);
    c = _Colour.rgb * _Colour.rgb * exp2(-far * _Town.w) * smoothstep(.5, 4., far);
    vec4 p = _ToClip * vec4(place, 1.);
    gl_Position = vec4(p.xy, p.w * (1. + (p.z - p.w) / max(p.w - min(.03 + .01 * p.w * p.w, p.w * .4), .1)), p.w);   // nearer than it lies: the road is no plane
}
--- fragment
in vec3 c;
in vec4 lamp;
in float eye;
void main() {
    vec2 way = lamp.xy - _Eye.xz, here = place.xz - _Eye.xz;
    float far = length(way), t = max(dot(here, way) / (far * far), .01);
    float v = eye * (1. / t - 1.) / lamp.z, u = dot(here, vec2(way.y, -way.x) / far) / (lamp.w * t);
    float water = texture(_Noise, place.xz * .11).g, f = max(1. - u * u, 0.), along = smoothstep(0., .25, v) * max(1. - v, 0.) * 1.6;
    result = vec4(sqrt(c) * f * f * along * smoothstep(.1, .75, water) * .85, 1.);
}
