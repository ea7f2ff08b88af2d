// A screen of bulbs. Far away they run into one picture.
#pass opaque solid
uniform vec4 _SheetValue; // The size of one of its pictures, how many there are, and how many are shown in a second.
uniform float _Brightness;
uniform float _LocalTime;
uniform float _VelmoGlowLightIntensity;
uniform float _VelmoAllLightIntensity;

const vec2 BULBS = vec2(112.0, 63.0);

vec4 paint()
{
    vec2 grid = place * BULBS, inside = fract(grid) - 0.5;
    float seen = smoothstep(0.42, 0.12, max(fwidth(grid.x), fwidth(grid.y)));

    // Pictures of a sheet follow each other as words on a page do.
    float number = floor(mod(_LocalTime * _SheetValue.w, _SheetValue.z)), columns = floor(1.0 / _SheetValue.x + 0.5), row = floor((number + 0.5) / columns);
    vec2 tile = vec2(number - row * columns, floor(1.0 / _SheetValue.y + 0.5) - 1.0 - row);
    vec2 at = mix(grid, floor(grid) + 0.5, seen) / BULBS * _MainTex_ST.xy + _MainTex_ST.zw;

    float bulb = mix(0.82, 0.2 + 1.5 * smoothstep(0.52, 0.3, length(inside)), seen);
    vec3 light = texel((at + tile) * _SheetValue.xy).rgb * bulb * _Brightness * _VelmoGlowLightIntensity * _VelmoAllLightIntensity;
    second = focus();
    third = vec4(light * 0.25, 0.0);
    return vec4(light, 1.0);
}
