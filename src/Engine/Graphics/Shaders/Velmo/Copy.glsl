#pass opaque
vec4 paint() { return picture(uv); }
