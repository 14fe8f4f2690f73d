#version 330
// The constant oneTexture is declared by QuadPainter.

in vec2 fragUv;
in vec4 fragColor;
in vec2 fragFromCentre;
in float fragFog;
flat in ivec4 fragTraits;
flat in vec4 fragClip;

uniform sampler2D textures[8];
uniform vec4 fogColor;

#include "output.glsl"

vec4 readTexture(int slot)
{
    if (oneTexture)
        return texture(textures[0], fragUv);
    switch (slot)
    {
        case 0: return texture(textures[0], fragUv);
        case 1: return texture(textures[1], fragUv);
        case 2: return texture(textures[2], fragUv);
        case 3: return texture(textures[3], fragUv);
        case 4: return texture(textures[4], fragUv);
        case 5: return texture(textures[5], fragUv);
        case 6: return texture(textures[6], fragUv);
        default: return texture(textures[7], fragUv);
    }
}

void main()
{
    int style = fragTraits.z;
    vec4 texel = readTexture(fragTraits.x);
    if (fragTraits.w != 0)
        texel = vec4(texel.r);
    else if ((style & 1) != 0)          // the picture itself was multiplied, and then once more when it was loaded
        texel.rgb /= max(texel.a, 0.004);

    vec3 tint = fragColor.rgb;
    if ((style & 4) != 0)
    {
        texel.rgb = vec3(dot(texel.rgb, vec3(0.3, 0.59, 0.11)));
        tint = vec3(1.0);
    }
    vec4 color = vec4(texel.rgb * tint, texel.a) * fragColor.a;
    if ((style & 2) != 0)
        color.a = 0.0;
    color.rgb = mix(color.rgb, fogColor.rgb * color.a, fragFog);

    vec2 inside = clamp((fragClip.xy - abs(fragFromCentre)) * fragClip.zw, 0.0, 1.0);
    writeColor(color * min(inside.x, inside.y));
}
