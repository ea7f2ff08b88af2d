// A solid thing in soft daylight from above. Paper that is clear in its picture is cut out.
#pass opaque solid front
vec4 paint()
{
    vec4 it = picture(uv) * tint();
    if (it.a < 0.5) discard;
    float light = 0.75 + 0.25 * dot(normalize(normal), vec3(-0.36, 0.8, 0.48));
    return vec4(it.rgb * light, 1.0);
}
