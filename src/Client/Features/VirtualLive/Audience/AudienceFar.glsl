// The audience from far away: two tones, the edge that the stage draws, and a little of the light in their hands.
#pass opaque solid front
uniform float _Coats;
uniform vec4 _AudienceShade;
uniform vec4 _AudienceStageWay;
uniform vec4 _AudienceStageLight;
uniform vec4 _VelmoAmbientLightColor;
uniform float _VelmoLightIntensity;
uniform float _VelmoAllLightIntensity;
uniform vec4 _VelmoDirectionalLight;
flat in vec3 own;
flat in vec3 held;
flat in float coat;
in vec4 face; // Where a head looks at rest, and whether it is one.

vec4 paint()
{
    vec4 drawn = picture(_Coats > 1.5 ? vec2((uv.x + coat) / _Coats, uv.y) : uv);
    vec3 base = drawn.rgb + own * (1.0 - drawn.a), way = normalize(normal);
    // Two drops of ink: a stage sees its crowd from the front.
    vec3 look = normalize(face.xyz);
    vec2 eye = vec2(abs(look.x) - 0.34, look.y + 0.02) / vec2(0.085, 0.17);
    if (face.w > 0.99 && look.z > 0.0 && dot(eye, eye) < 1.0) base = vec3(0.2, 0.157, 0.31);
    vec3 air = pow(_VelmoAmbientLightColor.rgb * _VelmoLightIntensity, vec3(1.15, 1.25, 0.8)) * _VelmoAllLightIntensity * (1.0 - _AudienceShade.rgb);
    vec3 it = base * air * mix(vec3(0.56, 0.48, 0.7), vec3(1.0), smoothstep(-0.1, 0.15, dot(way, -_VelmoDirectionalLight.xyz)));
    it += base * held * (0.5 + 0.5 * way.y) * 0.34 * _AudienceShade.a;
    float towards = dot(way, -_AudienceStageWay.xyz);
    it += (1.0 - min(it, 1.0)) * _AudienceStageLight.rgb * (0.45 + 0.55 * base) * smoothstep(0.12, 0.5, towards) * _AudienceStageLight.a * 0.8;
    second = focus();
    return vec4(min(it, 1.0), 1.0);
}

#corners
flat out vec3 own;
flat out vec3 held;
flat out float coat;
out vec4 face;

vec3 unpack(float it) { return vec3(floor(it / 65536.0), mod(floor(it / 256.0), 256.0), mod(it, 256.0)) / 255.0; }

vec4 project(vec4 world)
{
    coat = 0.0;
    face = vec4(cornerNormal, cornerPosition.y > 0.5 && int(cornerColor.r * 8.0 + 0.5) == 2 ? 1.0 : 0.0);
    own = held = vec3(0.0);
#ifdef COPIES
    coat = copyRow(1).z;
    own = unpack(copyRow(1).w);
    held = (unpack(copyRow(2).x) + unpack(copyRow(2).y)) * 0.5;
#endif
    return _ViewProjection * world;
}
