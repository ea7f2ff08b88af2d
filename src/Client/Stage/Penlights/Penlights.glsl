// The lights that a crowd holds; see PenlightMesh and PenlightParameter.
#pass blend depth

uniform float _Intensity;
uniform float _BloomSat;
uniform float _VelmoAllLightIntensity;

in vec3 shine;
in vec2 beside;
in float reach;

#corners
const float GLOW = 0.16; // How far it is seen around a light, in metres.

uniform vec4 _ColorArray[128];
uniform mat4 _AnimationKey[8];
uniform float _ViewThreshold;

out vec3 shine;
out vec2 beside;
out float reach;

// Somebody who stands at a place looks along "ahead": the way of an arm that is bent to the front and to the right.
vec3 bent(vec2 by, vec3 ahead)
{
    vec3 right = vec3(ahead.z, 0.0, -ahead.x);
    return ahead * sin(by.x) + (vec3(0.0, cos(by.y), 0.0) + right * sin(by.y)) * cos(by.x);
}

vec4 project(vec4 world)
{
#ifdef MESH
    vec4 entry = _ColorArray[int(min(cornerUv1.x * 128.0, 127.0))], chance = cornerColor * 2.0 - 1.0;
    mat4 key = _AnimationKey[int(entry.a * 255.0 + 0.5)];
    vec4 angles = key[0] + chance * key[3];

    vec2 way = vec2(key[2].zw - world.xz) + vec2(0.0, 1e-4);
    float yaw = atan(way.x, way.y) + key[1].x + chance.z * key[1].w;
    vec3 ahead = vec3(sin(yaw), 0.0, cos(yaw));
    vec3 hand = world.xyz + vec3(0.0, key[1].y, 0.0) + ahead * key[1].z + bent(angles.xy, ahead) * key[2].x;
    vec3 along = bent(angles.xy + angles.zw, ahead);

    // It shows its broad side to the camera, whose way is the third row.
    vec3 look = vec3(_ViewProjection[0].z, _ViewProjection[1].z, _ViewProjection[2].z);
    vec3 side = normalize(cross(along, look) + vec3(1e-5, 0.0, 0.0));
    reach = key[2].y;
    beside = vec2((cornerUv.x * 2.0 - 1.0) * GLOW, mix(-GLOW, reach + GLOW, cornerUv.y));
    shine = entry.rgb;
    if (cornerUv1.y > _ViewThreshold || _ViewThreshold <= 0.0) return vec4(0.0);
    return _ViewProjection * vec4(hand + side * beside.x + along * beside.y, 1.0);
#else
    shine = vec3(0.0);
    beside = vec2(0.0);
    reach = 0.0;
    return _ViewProjection * world;
#endif
}
#pixels
const float GLOW = 0.16, THICK = 0.016;

vec4 paint()
{
    float off = length(vec2(beside.x, beside.y - clamp(beside.y, 0.0, reach))), pixel = max(fwidth(beside.x) + fwidth(beside.y), 0.004);
    float stick = clamp(0.5 - (off - THICK) / pixel, 0.0, 1.0), halo = max(0.0, 1.0 - off / GLOW);
    vec3 light = mix(shine, vec3(1.0), 0.5 * max(0.0, 1.0 - off / THICK)) * stick + shine * halo * halo * halo * 0.4;
    float grey = dot(shine, vec3(0.299, 0.587, 0.114));
    third = vec4(max(mix(vec3(grey), shine, _BloomSat), 0.0) * stick * _Intensity, 0.0);
    return vec4(light * _VelmoAllLightIntensity, stick); // The stick covers what is behind it, its glow adds to it.
}
