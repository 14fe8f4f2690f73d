#version 330

in vec2 uv;

uniform vec4 vignetteColor;     // its alpha is the strength
uniform float aspect;
uniform int holeCount;
uniform vec4 holes[15];         // centre, radius in widths, strength

out vec4 outColor;

float darkness()
{
    float light = 0.0;
    for (int i = 0; i < holeCount; i++)
    {
        vec2 way = uv - holes[i].xy;
        way.y /= aspect;
        light += holes[i].w * (1.0 - smoothstep(0.45, 1.0, length(way) / holes[i].z));
    }
    vec2 fromCentre = (uv - 0.5) * vec2(1.0, 0.75);
    float edge = smoothstep(0.05, 0.55, length(fromCentre));
    return mix(0.6, 0.97, edge) * (1.0 - clamp(light, 0.0, 1.0));
}

void main()
{
    outColor = vec4(vignetteColor.rgb, 1.0) * (darkness() * min(vignetteColor.a, 1.0));
}
