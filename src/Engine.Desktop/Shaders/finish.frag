#version 330

in vec2 uv;

uniform sampler2D picture;
uniform sampler2D glow;
uniform float glowStrength;
uniform float highRange;
uniform vec4 vignetteColor;     // its alpha is the strength; 0 without one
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
    vec3 color = texture(picture, uv).rgb;
    if (glowStrength > 0.0)
        color += texture(glow, uv).rgb * glowStrength;
    if (highRange > 0.0)
        color = mix(color, 1.0 - exp(-color * 1.35), smoothstep(0.6, 1.0, max(color.r, max(color.g, color.b))));
    if (vignetteColor.a > 0.0)
        color = mix(color, vignetteColor.rgb, darkness() * min(vignetteColor.a, 1.0));
    outColor = vec4(color, 1.0);
}
