#version 330

in vec2 uv;

uniform sampler2D picture;
uniform sampler2D glow;
uniform float hasGlow;
uniform float highRange;

out vec4 outColor;

// Up to this brightness a colour stays as it is. What is brighter is squeezed into the rest, instead of being cut off at white.
const float Knee = 0.8;

vec3 compress(vec3 color)
{
    return min(color, Knee) + (1.0 - Knee) * (1.0 - exp(min(Knee - color, 0.0) / (1.0 - Knee)));
}

// Amplifies the faint light of small flames more than that of large pools of lava.
vec3 haloAt(vec2 place)
{
    vec3 light = texture(glow, place).rgb;
    float brightness = max(light.r, max(light.g, light.b)) + 1e-4;
    return light * (0.8 * (1.0 - exp(-4.0 * brightness)) / brightness);
}

void main()
{
    vec4 texel = texture(picture, uv);
    vec3 color = texel.rgb;
    if (hasGlow > 0.0)
        color += haloAt(uv) * (1.0 - min(color, 1.0)) * mix(0.2, 1.0, texel.a);      // what shines keeps its colour
    if (highRange > 0.0)
        color = compress(color);
    outColor = vec4(color, 1.0);
}
