uniform vec3 eye;
uniform vec4 fogShape;          // start, 1 / length, density, mode (0 none, 1 linear, 2 exponential)

float fogAt(vec3 place)
{
    if (fogShape.w == 0.0)
        return 0.0;
    float far = distance(place, eye);
    return clamp(fogShape.w == 1.0 ? (far - fogShape.x) * fogShape.y : 1.0 - exp(-far * fogShape.z), 0.0, 1.0);
}
