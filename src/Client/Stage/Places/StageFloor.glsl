// A polished floor. It shows the place behind it, and lets through what stands on it upside down: StageSet and Person have a pass for that.
#pass blend solid front
uniform sampler2D _SubTex;
uniform vec4 _VelmoAmbientLightColor;
uniform float _VelmoLightIntensity;
uniform float _VelmoAllLightIntensity;
uniform float _VelmoDetail;

// The light of the air. Where there is less of it, things turn violet, not grey.
vec3 air() { return pow(_VelmoAmbientLightColor.rgb * _VelmoLightIntensity, vec3(1.25, 1.3, 0.8)); }

in vec3 eyeAt;

// Where the place is seen in the floor, with the numbers of its wall.
vec3 mirrored(vec3 way)
{
    vec3 ahead = vec3(way.x, -way.y, way.z) / max(length(way.xz), 0.01);
    vec3 hit = spot + ahead * 16.0;
    vec2 at = vec2(0.5 - atan(hit.x, -hit.z) / 2.16, 0.35 + (hit.y - 1.35) / 22.7);
    return texture(_SubTex, at).rgb * 0.6 + texture(_SubTex, at + vec2(0.0, 0.03)).rgb * 0.4;
}

vec4 paint()
{
    vec3 way = normalize(spot - eyeAt);
    vec3 light = picture(uv).rgb * air();
    float open = 0.0;
    if (_VelmoDetail > 400.0)
    {
        float low = 1.0 - smoothstep(0.05, 0.6, -way.y);
        open = mix(0.1, 0.3, low);
        light = light * (1.0 - open) + mirrored(way) * air() * mix(0.06, 0.3, low);
    }

    second = focus() * (1.0 - open * 0.5);
    third = vec4(0.0, 0.0, 0.0, 1.0);
    return vec4(light * _VelmoAllLightIntensity, 1.0 - open);
}

#corners
out vec3 eyeAt;

vec3 row(int i) { return vec3(_ViewProjection[0][i], _ViewProjection[1][i], _ViewProjection[2][i]); }

vec4 project(vec4 world)
{
    vec3 x = row(0), y = row(1), ahead = row(3);
    vec3 own = vec3(_ViewProjection[3][0], _ViewProjection[3][1], _ViewProjection[3][3]);
    eyeAt = -(own.x * cross(y, ahead) + own.y * cross(ahead, x) + own.z * cross(x, y)) / dot(x, cross(y, ahead));
    return _ViewProjection * world;
}
