// The lights that a crowd holds, and the crowd; see PenlightMesh and PenlightParameter. The picture has people from behind, side by side: how
// opaque they are, and in its red how much of the stage's light they catch. One pass draws people and their arms, the next one lights.
uniform float _Intensity;
uniform float _BloomSat;
uniform float _VelmoAllLightIntensity;
uniform vec4 _VelmoAmbientLightColor;
uniform float _VelmoLightIntensity;

in vec3 shine;
in vec2 beside;
in float reach;

#corners
const float GLOW = 0.16; // How far it is seen around a light, in metres.
const float PEOPLE = 8.0, WIDE = 0.86, TALL = 1.0; // How many are in the picture, and how large each is.

uniform vec4 _ColorArray[128];
uniform mat4 _AnimationKey[8];
uniform float _ViewThreshold;

out vec3 shine;
out vec2 beside;
out float reach;

bool isDrawn(float kind);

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
    bool isOff = cornerUv1.y > _ViewThreshold || _ViewThreshold <= 0.0;

    // It shows its broad side to the camera, whose way is the third row.
    vec3 look = vec3(_ViewProjection[0].z, _ViewProjection[1].z, _ViewProjection[2].z);
    shine = isOff ? vec3(0.0) : entry.rgb;
    if (!isDrawn(cornerUv2.x)) return vec4(0.0);
    if (cornerUv2.x > 1.5)
    {
        // Whoever holds a light stands beside it, and leans and jumps with the arm.
        float hand = chance.w > 0.0 ? 1.0 : -1.0;
        vec3 right = normalize(vec3(look.z, 0.0, -look.x)), foot = world.xyz + vec3(0.0, key[1].y - 0.52, 0.0);
        vec3 at = foot + right * ((cornerUv.x - 0.5) * WIDE - hand * 0.23 + angles.y * cornerUv.y * 0.14) + vec3(0.0, cornerUv.y * TALL, 0.0);
        beside = vec2((floor(fract(chance.x * 7.3 + 9.0) * PEOPLE) + cornerUv.x) / PEOPLE, cornerUv.y);
        reach = -2.0;
        return _ViewProjection * vec4(at, 1.0);
    }

    if (isOff) return vec4(0.0);
    vec2 way = vec2(key[2].zw - world.xz) + vec2(0.0, 1e-4);
    float yaw = atan(way.x, way.y) + key[1].x + chance.z * key[1].w;
    vec3 ahead = vec3(sin(yaw), 0.0, cos(yaw)), arm = bent(angles.xy, ahead);
    vec3 elbow = world.xyz + vec3(0.0, key[1].y, 0.0) + ahead * key[1].z, hand = elbow + arm * key[2].x;
    bool isArm = cornerUv2.x > 0.5;
    vec3 from = isArm ? elbow - arm * 0.12 : hand, along = isArm ? arm : bent(angles.xy + angles.zw, ahead);

    vec3 side = normalize(cross(along, look) + vec3(1e-5, 0.0, 0.0));
    float length = isArm ? key[2].x + 0.12 : key[2].y, room = isArm ? 0.06 : GLOW, ends = isArm ? 0.0 : GLOW;
    reach = isArm ? -1.0 : length;
    beside = vec2((cornerUv.x * 2.0 - 1.0) * room, mix(-ends, length + ends, cornerUv.y));
    vec3 at = from + side * beside.x + along * beside.y;
    if (isArm) beside.y = cornerUv.y;
    else at -= normalize(look) * 0.05; // Before the hand that holds it.
    return _ViewProjection * vec4(at, 1.0);
#else
    shine = vec3(0.0);
    beside = vec2(0.0);
    reach = 0.0;
    return _ViewProjection * world;
#endif
}

#pass opaque solid
// Dark against the stage, with a line of its light and a little of their own. Whoever stands farther back is darker.
vec4 paint()
{
    float seen, rim;
    if (reach < -1.5)
    {
        vec4 it = picture(beside);
        seen = it.a;
        rim = it.r / max(it.a, 0.01) * 0.8;
    }
    else
    {
        float wide = mix(0.045, 0.028, beside.y), off = abs(beside.x);
        seen = off < wide ? 1.0 : 0.0;
        rim = smoothstep(wide * 0.55, wide, off) * 0.5;
    }

    if (seen < 0.5) discard;
    float back = clamp(spot.z * 0.09 - 0.25, 0.0, 1.0);
    vec3 air = mix(vec3(0.6), _VelmoAmbientLightColor.rgb, 0.6) * (0.35 + 0.65 * _VelmoLightIntensity) * _VelmoAllLightIntensity;
    vec3 body = mix(vec3(0.2, 0.14, 0.36), vec3(0.06, 0.045, 0.13), back), edge = mix(vec3(0.52, 0.36, 0.7), vec3(0.3, 0.2, 0.44), back) + shine * 0.22;
    second = focus();
    return vec4(air * mix(body, edge, rim), 1.0);
}

#corners
bool isDrawn(float kind) { return kind > 0.5; }

#pass blend depth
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

#corners
bool isDrawn(float kind) { return kind < 0.5; }
