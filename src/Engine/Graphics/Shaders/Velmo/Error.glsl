// Stands in for a shader that is missing or broken: nobody overlooks it.
#pass opaque
vec4 paint()
{
    vec2 square = floor(gl_FragCoord.xy / 8.0);
    return mod(square.x + square.y, 2.0) < 1.0 ? vec4(1.0, 0.0, 1.0, 1.0) : vec4(0.0, 0.0, 0.0, 1.0);
}
