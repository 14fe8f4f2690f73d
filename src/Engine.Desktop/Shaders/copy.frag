#version 330

in vec2 uv;

uniform sampler2D picture;

out vec4 outColor;

void main()
{
    outColor = texture(picture, uv);
}
