// The air around a light that somebody holds. Far away the tube itself is a streak that is painted with it.
#pass add depth
uniform float _VelmoAllLightIntensity;
uniform vec4 _AudienceShade;
uniform float _Near; // Up to here the tube is a thing of its own.
flat in vec3 shine;
flat in float reach;
in vec2 beside;

const float GLOW = 0.2;

vec4 paint()
{
    float away = length(vec2(beside.x, beside.y - clamp(beside.y, 0.0, reach))), halo = max(0.0, 1.0 - away / GLOW);
    float pixel = max(fwidth(beside.x) + fwidth(beside.y), 0.004) * 0.7;
    float tube = 1.0 / gl_FragCoord.w > _Near ? clamp(0.5 - (away - 0.021) / pixel, 0.0, 1.0) * min(1.0, 0.03 / pixel + 0.25) : 0.0;
    third = vec4(shine * tube * 0.3, 0.0);
    return vec4(mix(shine, vec3(1.0), 0.4) * tube + shine * (halo * halo * halo * 0.34 + halo * 0.03) * _AudienceShade.a, 0.0);
}

#corners
flat out vec3 shine;
flat out float reach;
out vec2 beside;

const float GLOW = 0.2;

#ifdef COPIES
vec3 unpack(float it) { return vec3(floor(it / 65536.0), mod(floor(it / 256.0), 256.0), mod(it, 256.0)) / 255.0; }
#else
uniform vec4 _LightColor;
uniform float _Alpha;
#endif

vec4 project(vec4 world)
{
#ifdef COPIES
    shine = unpack(cornerColor.a < 0.5 ? copyRow(2).x : copyRow(2).y);
#else
    shine = _LightColor.rgb * _Alpha;
#endif
    shine *= smoothstep(0.42, 0.6, max(shine.r, max(shine.g, shine.b)));
    reach = cornerColor.r;
    if (shine.r + shine.g + shine.b < 0.02) return vec4(2.0, 2.0, 2.0, 1.0);
    vec3 along = normalize(normal), look = vec3(_ViewProjection[0][3], _ViewProjection[1][3], _ViewProjection[2][3]);
    vec3 side = normalize(cross(along, look) + vec3(1e-5, 0.0, 0.0));
    beside = vec2(cornerUv.x * GLOW, cornerUv.y > 0.0 ? reach + GLOW : -GLOW);
    return _ViewProjection * vec4(spot + side * beside.x + along * (cornerUv.y * GLOW) - normalize(look) * 0.03, 1.0);
}
