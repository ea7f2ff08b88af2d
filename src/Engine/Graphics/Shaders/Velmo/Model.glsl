// A solid thing in soft daylight from above, with a cool shade. What is clear in its picture is cut out.
#pass opaque solid front
vec4 paint()
{
    vec4 it = picture(uv) * tint();
    if (it.a < 0.5) discard;
    float light = smoothstep(-0.5, 0.5, dot(normalize(normal), vec3(-0.36, 0.8, 0.48)));
    return vec4(it.rgb * mix(vec3(0.78, 0.76, 0.92), vec3(1.0), light), 1.0);
}
