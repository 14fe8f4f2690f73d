#version 330

layout(location = 0) in vec3 position;
layout(location = 1) in vec2 uv;
layout(location = 2) in vec4 color;
layout(location = 3) in vec4 traits;    // texture, clip region, style, only alpha

uniform mat4 toClip;
uniform vec2 pictureSize;
uniform vec4 clipBoxes[16];             // centre, half size
uniform vec4 clipFades[16];             // 1 / softness

out vec2 fragUv;
out vec4 fragColor;
out vec2 fragFromCentre;
out float fragFog;
flat out ivec4 fragTraits;
flat out vec4 fragClip;                 // half size, 1 / softness

#include "fog.glsl"

void main()
{
    fragUv = uv;
    fragColor = color;
    fragTraits = ivec4(traits + 0.5);
    vec4 box = clipBoxes[fragTraits.y];
    fragFromCentre = position.xy - box.xy;
    fragClip = vec4(box.zw, clipFades[fragTraits.y].xy);
    fragFog = fogAt(position);

    gl_Position = toClip * vec4(position, 1.0);
    if ((fragTraits.z & 8) != 0)
    {
        vec2 pixel = (gl_Position.xy / gl_Position.w * 0.5 + 0.5) * pictureSize;
        gl_Position.xy = (floor(pixel + 0.51) / pictureSize * 2.0 - 1.0) * gl_Position.w;
    }
}
