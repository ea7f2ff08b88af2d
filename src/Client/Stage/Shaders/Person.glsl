// Somebody drawn with a pen: two tones and a deeper one with sharp borders, a rim in the colour of the lamp behind, and a line around all.
// Corners tell in their colours what they are made of, how wide their line is, where hair shines, and how deep in the shade they lie.
// _ShadowTex holds each colour's shade, _ValueTex its line.
uniform vec4 _VelmoDirectionalLight;
uniform vec4 _VelmoCharacterAmbientLightColorArray[8];
uniform float _VelmoCharacterAmbientLightIntensityArray[8];
uniform vec4 _VelmoRimLightArray[8];
uniform vec4 _VelmoRimLightColorArray[8];
uniform vec4 _DefaultSkinColor;
uniform vec4 _Shadow1SkinColor;
uniform vec4 _Shadow2SkinColor;
uniform int _CharacterId;
uniform sampler2D _ShadowTex;
uniform sampler2D _ValueTex;

const int Cloth = 0, Face = 1, Skin = 2, Hair = 3, Drawn = 4;

int stuff() { return int(color.r * 8.0 + 0.5); }

vec3 lamp() { return _VelmoCharacterAmbientLightColorArray[_CharacterId].rgb * _VelmoCharacterAmbientLightIntensityArray[_CharacterId]; }

#pass opaque solid
in vec3 ahead;

// A border as sharp as a pen's, and never jagged.
float border(float at, float lit)
{
    float soft = max(fwidth(lit) * 0.8, 0.012);
    return smoothstep(at - soft, at + soft, lit);
}

vec4 paint()
{
    int made = stuff();
    vec3 base = picture(uv).rgb, shade = texture(_ShadowTex, uv).rgb, way = normalize(normal);
    vec3 deep = shade * shade / max(base, 0.02);
    if (made == Face || made == Skin)
    {
        if (made == Skin) base *= _DefaultSkinColor.rgb;
        shade = base * _Shadow1SkinColor.rgb / max(_DefaultSkinColor.rgb, 0.02);
        deep = base * _Shadow2SkinColor.rgb / max(_DefaultSkinColor.rgb, 0.02);
    }

    bool isInside = made == Cloth && !gl_FrontFacing;
    float lit = dot(way, -_VelmoDirectionalLight.xyz) - color.a * 0.9;
    float light = border(made == Face || made == Skin ? -0.06 : 0.08, lit), dim = border(-0.52, lit);
    if (made == Drawn) light = max(light, 0.75);
    if (isInside) light = dim = 0.0;
    vec3 it = mix(mix(deep, shade, max(dim, 0.25)), base, light);
    if (made == Hair)
    {
        // The band of light has a comb's edge below.
        float comb = abs(fract(uv.x * 21.5) - 0.5) * 0.28;
        it += (1.0 - it) * 0.3 * smoothstep(0.52, 0.56, color.b - comb) * light;
    }

    // Where there is less light, cloth turns violet and not grey. Skin stays warm.
    it *= made == Cloth || made == Hair ? pow(lamp(), vec3(1.15, 1.25, 0.8)) : lamp();
    if (made != Drawn && !isInside)
    {
        // Normals are bent for calm shades, so the true surface decides, too, whether this is an edge.
        vec3 seen = normalize(ahead), plain = normalize(cross(dFdx(spot), dFdy(spot)));
        float edge = min(1.0 - abs(dot(way, seen)), 1.12 - abs(dot(plain, seen)));
        float towards = dot(way, -_VelmoRimLightArray[_CharacterId].xyz);
        float rim = smoothstep(0.72, 0.77, edge + 0.12 * towards) * smoothstep(0.12, 0.3, towards);
        // It is the cloth's own colour in that light: grey rims look like dust.
        it += (1.0 - min(it, 1.0)) * _VelmoRimLightColorArray[_CharacterId].rgb * (0.3 + 0.7 * base) * rim;
    }

    second = focus();
    return vec4(min(it, 1.0), 1.0);
}

#corners
out vec3 ahead;
vec4 project(vec4 world)
{
    // The last row of the matrix is where the camera looks.
    ahead = vec3(_ViewProjection[0][3], _ViewProjection[1][3], _ViewProjection[2][3]);
    return _ViewProjection * world;
}

#pass opaque solid back detail 100
vec4 paint()
{
    vec3 line = texture(_ValueTex, uv).rgb;
    if (stuff() == Skin) line = _Shadow2SkinColor.rgb * 0.55;
    second = focus();
    return vec4(line * mix(vec3(1.0), lamp(), 0.6), 1.0);
}

#corners
uniform vec4 _VelmoDirectionalLight;
vec4 project(vec4 world)
{
    // Thin towards the light, thick away from it; as wide on the screen from near and far, but never over a fingertip.
    vec4 there = _ViewProjection * world;
    float away = 0.72 + 0.42 * dot(normalize(normal), _VelmoDirectionalLight.xyz);
    float width = cornerColor.g * away * clamp(0.0016 + there.w * 0.00055, 0.001, 0.007);
    if (cornerColor.g == 0.0) return vec4(2.0, 2.0, 2.0, 1.0);
    return _ViewProjection * vec4(spot + normalize(normal) * width, 1.0);
}

// Once more, upside down, for a floor that mirrors: see StageFloor.
#pass opaque solid detail 400
vec4 paint()
{
    if (spot.y < 0.0) discard;
    vec3 base = picture(uv).rgb * (stuff() == Skin ? _DefaultSkinColor.rgb : vec3(1.0));
    second = focus();
    // Far from the floor hardly anything is left: else raised hands would lie there like lost gloves.
    return vec4(mix(base * lamp() * 0.9, vec3(0.11, 0.086, 0.22), min(spot.y / 1.6, 1.0)), 1.0);
}

#corners
uniform float _FloorMirrors;
vec4 project(vec4 world) { return _FloorMirrors > 0.0 ? _ViewProjection * vec4(world.x, -world.y, world.zw) : vec4(2.0, 2.0, 2.0, 1.0); }
