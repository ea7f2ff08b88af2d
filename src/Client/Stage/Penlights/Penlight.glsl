// A penlight by itself, in the form of PenlightMesh. Its movement is a picture: a bar from left to right.
#pass blend depth

uniform float _VelmoAllLightIntensity;

in vec2 beside;

#corners
const float GLOW = 0.16, REACH = 0.2;

uniform sampler2D _AnimTex;
uniform float _ElapsedTime;
uniform float _SwingOffset;

out vec2 beside;

vec4 project(vec4 world)
{
    beside = vec2((cornerUv.x * 2.0 - 1.0) * GLOW, mix(-GLOW, REACH + GLOW, cornerUv.y));
#ifdef MESH
    float late = 0.5 + 0.5 * sin(world.x * 4.7 + world.z * 3.1); // Neighbours differ, and nobody jumps who walks.
    vec4 now = textureLod(_AnimTex, vec2(_ElapsedTime - late * _SwingOffset, 0.5), 0.0);
    vec3 look = vec3(_ViewProjection[0].z, _ViewProjection[1].z, _ViewProjection[2].z);
    vec3 along = normalize(vec4(sin(now.y), cos(now.x) * cos(now.y), sin(now.x) * cos(now.y), 0.0) * worldRows());
    vec3 side = normalize(cross(along, look) + vec3(1e-5, 0.0, 0.0));
    if (now.w < 0.5) return vec4(0.0);
    return _ViewProjection * vec4(world.xyz + vec3(0.0, now.z, 0.0) + side * beside.x + along * beside.y, 1.0);
#else
    return _ViewProjection * world;
#endif
}
#pixels
const float GLOW = 0.16, REACH = 0.2, THICK = 0.016;

vec4 paint()
{
    vec3 shine = texel(vec2(_MainTex_ST.z, 0.5)).rgb;
    float off = length(vec2(beside.x, beside.y - clamp(beside.y, 0.0, REACH))), pixel = max(fwidth(beside.x) + fwidth(beside.y), 0.004);
    float stick = clamp(0.5 - (off - THICK) / pixel, 0.0, 1.0), halo = max(0.0, 1.0 - off / GLOW);
    third = vec4(shine * stick * 0.5, 0.0);
    vec3 light = mix(shine, vec3(1.0), 0.5 * max(0.0, 1.0 - off / THICK)) * stick + shine * halo * halo * halo * 0.4;
    return vec4(light * _VelmoAllLightIntensity, stick);
}
