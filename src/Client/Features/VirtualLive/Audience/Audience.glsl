// Somebody in the audience, or thousands of them. Where a coat is clear one sees skin. Besides the light of the place each of them is lit by what they hold,
// and from behind by the stage.
uniform vec4 _VelmoAmbientLightColor;
uniform float _VelmoLightIntensity;
uniform float _VelmoAllLightIntensity;
uniform vec4 _VelmoDirectionalLight;

// How much of the place's light stays away from the audience; how strongly it is lit by what it holds.
uniform vec4 _AudienceShade;

// Where the stage shines to, and how: a is its strength.
uniform vec4 _AudienceStageWay;
uniform vec4 _AudienceStageLight;

flat in vec3 skin;
flat in vec3 left;
flat in vec3 right;
in vec3 toLeft;
in vec3 toRight;
in vec3 ahead;

const int Skin = 2, Hair = 3;

int stuff() { return int(color.r * 8.0 + 0.5); }

#ifdef COPIES
// The picture has so many coats side by side.
uniform float _Coats;
flat in float coat;
vec4 worn() { return picture(_Coats > 1.5 ? vec2((uv.x + coat) / _Coats, uv.y) : uv); }
float bare(vec4 own) { return 1.0 - own.a; }
void fade() {}
#else
uniform sampler2D _ColorTex;
uniform sampler2D _DitherTex;
uniform float _Alpha;
uniform float _Distance;
vec4 worn() { return picture(uv); }
float bare(vec4 own) { return stuff() == Skin || stuff() == Hair ? texture(_ColorTex, uv).r : 0.0; }
void fade() { if (min(_Alpha, _Distance) < texelFetch(_DitherTex, ivec2(gl_FragCoord.xy) & 7, 0).r + 0.004) discard; }
#endif

vec3 air() { return pow(_VelmoAmbientLightColor.rgb * _VelmoLightIntensity, vec3(1.15, 1.25, 0.8)) * _VelmoAllLightIntensity * (1.0 - _AudienceShade.rgb); }

vec3 shadeOf(vec3 it) { return it * it * vec3(0.34, 0.26, 0.22) + it * vec3(0.5, 0.46, 0.66); }

#pass opaque solid front
float border(float at, float lit)
{
    float soft = max(fwidth(lit) * 0.8, 0.012);
    return smoothstep(at - soft, at + soft, lit);
}

vec3 held(vec3 light, vec3 to, vec3 way)
{
    float far = length(to);
    return light * clamp(0.35 + 0.65 * dot(way, to / far), 0.0, 1.0) * 0.16 / (0.06 + far * far * 1.6);
}

vec4 paint()
{
    fade();
    vec4 own = worn();
    vec3 base = own.rgb + (stuff() == Hair ? shadeOf(skin) : skin) * bare(own), way = normalize(normal);
    float lit = dot(way, -_VelmoDirectionalLight.xyz) - color.a * 0.9;
    vec3 shade = shadeOf(base);
    if (stuff() == Skin) shade = mix(shade, base * vec3(0.95, 0.7, 0.72), 0.6);
    vec3 it = mix(mix(shadeOf(shade), shade, border(-0.62, lit)), base, border(stuff() == Skin ? -0.08 : 0.06, lit)) * air();

    // Lights in hands lie on their own head and coat.
    it += base * (held(left, toLeft, way) + held(right, toRight, way)) * _AudienceShade.a;
    // The stage draws a bright edge around whoever stands before it.
    float edge = 1.0 - abs(dot(way, normalize(ahead))), towards = dot(way, -_AudienceStageWay.xyz);
    it += (1.0 - min(it, 1.0)) * _AudienceStageLight.rgb * (0.45 + 0.55 * base) * smoothstep(0.5, 0.62, edge + 0.18 * towards) * smoothstep(0.05, 0.3, towards) * _AudienceStageLight.a;
    second = focus();
    return vec4(min(it, 1.0), 1.0);
}

#corners
flat out vec3 skin;
flat out vec3 left;
flat out vec3 right;
out vec3 toLeft;
out vec3 toRight;
out vec3 ahead;

#ifdef COPIES
flat out float coat;

vec3 unpack(float it) { return vec3(floor(it / 65536.0), mod(floor(it / 256.0), 256.0), mod(it, 256.0)) / 255.0; }

// Where a place that a hand holds is now.
vec3 inHand(int bone, vec3 at)
{
    int row = _FirstBone + int(copyRow(1).x) * _PoseRows + bone * 3;
    vec4 it = vec4(at, 1.0), stand = copyRow(0);
    vec3 place = vec3(dot(it, texelFetch(_Styles, row)), dot(it, texelFetch(_Styles, row + 1)), dot(it, texelFetch(_Styles, row + 2))) * copyRow(1).y;
    float s = sin(stand.w), c = cos(stand.w);
    return stand.xyz + vec3(place.x * c + place.z * s, place.y, place.z * c - place.x * s);
}
#else
uniform vec4 _SkinColor;
uniform vec4 _LeftLight;
uniform vec4 _RightLight;
uniform vec4 _LeftPlace;
uniform vec4 _RightPlace;
#endif

vec4 project(vec4 world)
{
#ifdef COPIES
    vec4 own = copyRow(1), more = copyRow(2);
    coat = own.z;
    skin = unpack(own.w);
    left = unpack(more.x);
    right = unpack(more.y);
    toLeft = inHand(5, vec3(-0.296, 0.5, 0.025)) - spot;
    toRight = inHand(7, vec3(0.296, 0.5, 0.025)) - spot;
#else
    skin = _SkinColor.rgb;
    left = _LeftLight.rgb;
    right = _RightLight.rgb;
    toLeft = _LeftPlace.xyz - spot;
    toRight = _RightPlace.xyz - spot;
#endif
    // The last row of the matrix is where the camera looks.
    ahead = vec3(_ViewProjection[0][3], _ViewProjection[1][3], _ViewProjection[2][3]);
    return _ViewProjection * world;
}

#pass opaque solid back detail 100
vec4 paint()
{
    fade();
    vec4 own = worn();
    vec3 line = shadeOf(shadeOf(own.rgb + skin * bare(own))) * 0.62;
    second = focus();
    return vec4(line * mix(vec3(0.75), air(), 0.7), 1.0);
}

#corners
flat out vec3 skin;
#ifdef COPIES
flat out float coat;
#else
uniform vec4 _SkinColor;
#endif

vec4 project(vec4 world)
{
#ifdef COPIES
    float it = copyRow(1).w;
    coat = copyRow(1).z;
    skin = vec3(floor(it / 65536.0), mod(floor(it / 256.0), 256.0), mod(it, 256.0)) / 255.0;
#else
    skin = _SkinColor.rgb;
#endif
    if (cornerColor.g == 0.0) return vec4(2.0, 2.0, 2.0, 1.0);
    vec4 there = _ViewProjection * world;
    return _ViewProjection * vec4(spot + normalize(normal) * cornerColor.g * clamp(0.002 + there.w * 0.0007, 0.001, 0.009), 1.0);
}
