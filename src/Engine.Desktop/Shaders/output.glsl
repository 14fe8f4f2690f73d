// What a fragment adds to the picture. With a bloom, the picture's alpha is the share of its colour that doesn't shine by
// itself, and blending multiplies it by 1 - outDimming.

layout(location = 0, index = 0) out vec4 outColor;
layout(location = 0, index = 1) out vec4 outDimming;

float brightnessOf(vec3 color)
{
    return min(max(color.r, max(color.g, color.b)), 1.0);
}

void writeColor(vec4 color)
{
    outColor = color;
    outDimming = vec4(max(color.a, brightnessOf(color.rgb)));       // only light is brighter than its alpha
}
