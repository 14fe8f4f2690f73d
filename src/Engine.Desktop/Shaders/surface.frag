#version 330
// The constants look, blend, hasTexture, blendsBones and hasShadows are declared by SurfaceVariant.

in vec3 fragPosition;
in vec3 fragNormal;
in vec2 fragUv;
in vec2 fragRawUv;
in vec4 fragColor;
flat in vec3 fragRim;
flat in vec4 fragState;

uniform sampler2D mainTexture;
uniform sampler2D shadowMap;
uniform vec3 eye;
uniform vec3 flatView;          // the way a camera without perspective looks; else zero
uniform vec3 ambient;
uniform vec3 sunDirection;
uniform vec3 sunColor;
uniform mat4 toShadow;
uniform float shadowTexel;
uniform vec4 fogColor;
uniform vec4 fogShape;          // start, 1 / length, density, mode (0 none, 1 linear, 2 exponential)
uniform int pointCount;
uniform vec4 pointPlaces[8];    // position, 1 / range
uniform vec4 pointColors[8];

out vec4 outColor;

const int Lit = 0, Unlit = 1, Frozen = 2, Stone = 3, Stealth = 4, Shadow = 5, Ring = 6;
const int Solid = 0, Additive = 2;

float fog()
{
    if (fogShape.w == 0.0)
        return 0.0;
    float far = distance(fragPosition, eye);
    float amount = fogShape.w == 1.0 ? (far - fogShape.x) * fogShape.y : 1.0 - exp(-far * fogShape.z);
    return clamp(amount, 0.0, 1.0);
}

float sunlight(vec3 normal)
{
    float facing = dot(normal, -sunDirection);
    float light = clamp(facing * 0.8 + 0.2, 0.0, 1.0);
    if (!hasShadows || light == 0.0)
        return light;
    vec3 place = (toShadow * vec4(fragPosition + normal * 0.03, 1.0)).xyz * 0.5 + 0.5;
    if (any(greaterThan(abs(place - 0.5), vec3(0.5))))
        return light;
    float depth = place.z - 0.0006;
    float open = 0.0;
    for (int i = 0; i < 4; i++)
    {
        vec2 offset = (vec2(i & 1, i >> 1) - 0.5) * shadowTexel;
        open += depth <= texture(shadowMap, place.xy + offset).r ? 0.25 : 0.0;
    }
    return light * open;
}

vec3 lightAt(vec3 normal)
{
    vec3 light = ambient * (0.8 + 0.2 * normal.y) + sunColor * sunlight(normal);
    for (int i = 0; i < pointCount; i++)
    {
        vec3 way = pointPlaces[i].xyz - fragPosition;
        float squared = dot(way, way) + 1e-8;
        float perLength = inversesqrt(squared);
        float near = max(1.0 - squared * perLength * pointPlaces[i].w, 0.0);
        light += pointColors[i].rgb * (near * near * (0.4 + 0.6 * max(dot(normal, way) * perLength, 0.0)));
    }
    return light;
}

float grain(vec3 place)
{
    vec3 cell = floor(place * 22.0);
    return fract(sin(dot(cell, vec3(12.9898, 78.233, 37.719))) * 43758.5453);
}

vec4 ring()
{
    vec2 way = fragRawUv - 0.5;
    float turn = fract(atan(way.x, -way.y) / 6.2831853 + 1.0);
    float edge = length(way) * 2.0;
    float band = smoothstep(0.78, 0.82, edge) * (1.0 - smoothstep(0.94, 0.98, edge));
    return turn <= fragState.w ? fragColor * band : vec4(0.0);
}

void main()
{
    if (look == Ring)
    {
        vec4 color = ring();
        outColor = vec4(color.rgb * color.a, blend == Additive ? 0.0 : color.a);
        return;
    }

    vec4 color = hasTexture ? texture(mainTexture, fragUv) : vec4(1.0);
    if (hasTexture && blend == Solid)
    {
        if (color.a < 0.5)
            discard;
        color.rgb /= color.a;
    }
    color *= fragColor;

    vec3 normal = fragNormal / max(length(fragNormal), 1e-6);
    vec3 toEye = flatView == vec3(0.0) ? normalize(eye - fragPosition) : -flatView;
    float aside = 1.0 - clamp(dot(normal, toEye), 0.0, 1.0);
    float edge = aside * aside * sqrt(aside);
    float grey = dot(color.rgb, vec3(0.3, 0.59, 0.11));
    vec3 rim = fragRim;

    if (look == Frozen)
    {
        color.rgb = mix(vec3(0.45, 0.7, 0.95), vec3(0.85, 0.97, 1.0), grey + 0.25 * grain(fragPosition));
        rim += vec3(0.7, 0.9, 1.0);
    }
    else if (look == Stone)
    {
        vec3 stone = vec3(0.62, 0.6, 0.56) * (0.45 + 0.6 * grey) * (0.85 + 0.3 * grain(fragPosition));
        color.rgb = mix(color.rgb, stone, fragState.z);
    }
    else if (look == Stealth)
    {
        color = vec4(0.55, 0.75, 0.95, 0.12 + 0.6 * edge);
    }
    else if (look == Shadow)
    {
        color = vec4(vec3(0.1, 0.06, 0.18) + grey * 0.12, 0.7);
        rim += vec3(0.55, 0.25, 0.9);
    }

    if (look != Unlit)
        color.rgb *= lightAt(normal);
    color.rgb += rim * edge + (color.rgb + 0.25) * fragState.x;
    color.rgb = mix(color.rgb, vec3(dot(color.rgb, vec3(0.3, 0.59, 0.11))), fragState.y);

    float alpha = blend == Solid ? 1.0 : color.a;
    // A transparent picture comes multiplied by its own alpha already; what the looks make up doesn't.
    vec3 shown = blend == Solid ? color.rgb : color.rgb * (look == Stealth || look == Shadow ? alpha : fragColor.a);
    if (blend == Additive)
        alpha = 0.0;
    outColor = vec4(mix(shown, fogColor.rgb * alpha, fog()), alpha);
}
