#version 330

in vec3 fragPosition;
in vec2 fragUv;
in vec3 fragInShadowMap;
in vec4 fragPointColor;
in vec3 fragPointDirection;
flat in vec4 faceColor;
flat in vec4 faceNormal;
flat in vec4 faceAmbient;
flat in vec4 faceGlow;
flat in vec3 faceState;

uniform sampler2D mainTexture;
uniform sampler2DShadow shadowMap;
uniform vec3 sunColor;
uniform vec4 fogColor;

#include "output.glsl"
#include "surface.glsl"

float greyOf(vec3 color)
{
    return dot(color, vec3(0.3, 0.59, 0.11));
}

float sunlight()
{
    if (!hasShadows)
        return faceNormal.w;
    bool isInMap = all(lessThan(abs(fragInShadowMap - 0.5), vec3(0.5)));
    return faceNormal.w * (isInMap ? texture(shadowMap, fragInShadowMap) : 1.0);
}

vec3 pointLight()
{
    vec3 color = fragPointColor.rgb, direction = fragPointDirection;
    if (hasLargeFaces)
        sumPointLights(fragPosition, color, direction);
    return color * (0.4 + 0.6 * max(dot(faceNormal.xyz, direction), 0.0));
}

float grain()
{
    vec3 cell = floor(fragPosition * 22.0);
    return fract(sin(dot(cell, vec3(12.9898, 78.233, 37.719))) * 43758.5453);
}

vec4 ring()
{
    vec2 way = fragUv - 0.5;
    float turn = fract(atan(way.x, -way.y) / 6.2831853 + 1.0);
    float edge = length(way) * 2.0;
    float band = smoothstep(0.78, 0.82, edge) * (1.0 - smoothstep(0.94, 0.98, edge));
    return turn <= faceState.z ? faceColor * band : vec4(0.0);
}

vec4 applyLook(vec4 color)
{
    float grey = greyOf(color.rgb);
    if (look == Frozen)
        return vec4(mix(vec3(0.22, 0.46, 0.78), vec3(0.6, 0.8, 0.95), grey + 0.25 * grain()), color.a);
    if (look == Stone)
        return vec4(mix(color.rgb, vec3(0.62, 0.6, 0.56) * (0.45 + 0.6 * grey) * (0.85 + 0.3 * grain()), faceState.y), color.a);
    if (look == Stealth)
        return vec4(0.55, 0.75, 0.95, 0.12 + 0.6 * faceState.x);
    if (look == Shadow)
        return vec4(vec3(0.1, 0.06, 0.18) + grey * 0.12, 0.7);
    return color;
}

// Up to this brightness a lit colour stays as it is. What is brighter is squeezed into the rest and keeps its hue: lights add
// up, and would burn everything close to a flame white.
const float Knee = 0.8, Rest = 1.0 - Knee;

vec3 limit(vec3 color)
{
    float brightest = max(max(color.r, color.g), max(color.b, Knee));
    float excess = brightest - Knee;
    return color * ((Knee + Rest * excess * inversesqrt(Rest * Rest + excess * excess)) / brightest);
}

void main()
{
    if (look == Ring)
    {
        vec4 color = ring();
        writeColor(vec4(color.rgb * color.a, blend == Additive ? 0.0 : color.a));
        return;
    }

    vec4 color = hasTexture ? texture(mainTexture, fragUv) : vec4(1.0);
    if (hasTexture && blend == Solid)
    {
        if (color.a < 0.5)
            discard;
        color.rgb /= color.a;
    }
    color = applyLook(color * faceColor);
    if (look != Unlit)
        color.rgb = limit(color.rgb * (faceAmbient.rgb + sunColor * sunlight() + pointLight()));
    vec3 emitted = faceGlow.rgb + (color.rgb + 0.25) * faceGlow.a;
    color.rgb += emitted;
    color.rgb = mix(color.rgb, vec3(greyOf(color.rgb)), faceAmbient.a);

    // A transparent texture is premultiplied by its own alpha already; the colours of the looks aren't.
    if (blend != Solid)
        color.rgb *= look == Stealth || look == Shadow ? color.a : faceColor.a;
    float alpha = blend == Solid ? 1.0 : blend == Additive ? 0.0 : color.a;
    if (hasFog)
        color.rgb = mix(color.rgb, fogColor.rgb * alpha, hasLargeFaces ? fogAt(fragPosition) : fragPointColor.a);
    if (marksGlow && blend == Solid)
        alpha -= look == Unlit ? 1.0 : brightnessOf(emitted);
    writeColor(vec4(color.rgb, alpha));
}
