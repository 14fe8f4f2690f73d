#version 330

in vec2 uv;

uniform sampler2D picture;
uniform sampler2D glow;
uniform float glowStrength;
uniform float highRange;

out vec4 outColor;

void main()
{
    vec3 color = texture(picture, uv).rgb;
    if (glowStrength > 0.0)
        color += texture(glow, uv).rgb * glowStrength;
    if (highRange > 0.0)
        color = mix(color, 1.0 - exp(-color * 1.35), smoothstep(0.6, 1.0, max(color.r, max(color.g, color.b))));
    outColor = vec4(color, 1.0);
}
