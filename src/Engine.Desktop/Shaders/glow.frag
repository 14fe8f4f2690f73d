#version 330

in vec2 uv;

uniform sampler2D picture;
uniform vec2 direction;         // one step of the blur; zero takes what shines by itself out of the picture
uniform vec2 texel;

out vec4 outColor;

void main()
{
    vec3 sum = vec3(0.0);
    if (direction == vec2(0.0))
    {
        for (int i = 0; i < 4; i++)
        {
            vec4 color = texture(picture, uv + (vec2(i & 1, i >> 1) * 2.0 - 1.0) * texel);
            sum += color.rgb * (1.0 - color.a);
        }
        outColor = vec4(sum / 4.0, 1.0);
        return;
    }
    const float weights[5] = float[](0.204, 0.180, 0.123, 0.066, 0.028);
    sum = texture(picture, uv).rgb * weights[0];
    for (int i = 1; i < 5; i++)
        sum += (texture(picture, uv + direction * i).rgb + texture(picture, uv - direction * i).rgb) * weights[i];
    outColor = vec4(sum, 1.0);
}
