// Small things on their way; see StageWonder. The material says how far they shine by themselves.
#pass blend depth
uniform float _Shine;
uniform vec4 _VelmoAmbientLightColor;
uniform float _VelmoLightIntensity;
uniform float _VelmoGlowLightIntensity;
uniform float _VelmoAllLightIntensity;

in vec2 texelAt;
in float left;

vec4 paint()
{
    vec4 it = picture(texelAt) * left;
    vec3 air = mix(_VelmoAmbientLightColor.rgb * _VelmoLightIntensity, vec3(_VelmoGlowLightIntensity), _Shine);
    vec3 light = it.rgb * color.rgb * air * _VelmoAllLightIntensity;
    third = vec4(light * _Shine * 0.4, 0.0);
    return vec4(light, it.a * (1.0 - _Shine * 0.6));
}

#corners
uniform float _SpeckAmount;
uniform float _LocalTime;
uniform vec4 _SpeckForces; // gravity, drag, sway, turns in a second
uniform vec4 _SpeckForms;  // size, pictures side by side, seconds of a streak

out vec2 texelAt;
out float left;

vec4 project(vec4 world)
{
    float along = fract(_LocalTime / cornerUv1.x + cornerUv1.y), time = along * cornerUv1.x;
    float way = _SpeckForces.y > 0.0 ? (1.0 - exp(-_SpeckForces.y * time)) / _SpeckForces.y : time;
    float own = fract(cornerUv2.y) * 40.0;
    vec3 at = spot + normal * way + vec3(0.0, -0.5 * _SpeckForces.x * time * time, 0.0);
    at += vec3(sin(time * 1.3 + own), 0.0, cos(time * 1.1 + own)) * _SpeckForces.z;
    left = smoothstep(0.0, 0.06, along) * smoothstep(1.0, 0.7, along);

    float seen = clamp((_SpeckAmount * 1.1 - cornerColor.a) * 10.0, 0.0, 1.0);
    float turn = _SpeckForces.w > 0.0 ? time * _SpeckForces.w * 6.2832 + own : 0.0;
    vec2 side = (cornerUv * 2.0 - 1.0) * _SpeckForms.x * cornerUv2.x * seen;
    if (_SpeckForces.w > 0.0)
    {
        side.y *= 0.25 + 0.75 * abs(sin(turn));
        side = mat2(cos(own), sin(own), -sin(own), cos(own)) * side;
    }

    texelAt = vec2((floor(cornerUv2.y) + cornerUv.x) / _SpeckForms.y, cornerUv.y);
    vec4 there = _ViewProjection * vec4(at, 1.0);
    // It looks at the camera: its corners are moved on the screen, by the camera's own measures.
    vec3 right = vec3(_ViewProjection[0][0], _ViewProjection[1][0], _ViewProjection[2][0]), up = vec3(_ViewProjection[0][1], _ViewProjection[1][1], _ViewProjection[2][1]);
    vec2 measures = vec2(length(right), length(up));
    if (_SpeckForms.z > 0.0)
    {
        // From where it was to where it is.
        vec3 speed = normal * exp(-_SpeckForces.y * time) - vec3(0.0, _SpeckForces.x * time, 0.0);
        vec4 before = _ViewProjection * vec4(at - speed * _SpeckForms.z * seen, 1.0);
        vec2 ahead = (there.xy / there.w - before.xy / before.w) / measures + vec2(0.0, 1e-5);
        ahead = normalize(ahead);
        there = mix(before, there, cornerUv.y);
        side = ahead * side.y + vec2(ahead.y, -ahead.x) * side.x;
    }

    there.xy += side * measures;
    return there;
}
