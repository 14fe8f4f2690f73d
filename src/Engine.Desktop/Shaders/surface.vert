#version 330
// Faces are flat, so most of the lighting is done here, once for each face.

layout(location = 0) in vec3 position;
layout(location = 1) in vec3 normal;
layout(location = 2) in vec2 uv;
layout(location = 3) in vec4 color;
layout(location = 6) in float tint;

uniform mat4 toClip;
uniform mat4 toShadow;
uniform vec3 flatView;          // the direction of an orthographic camera; else zero
uniform vec3 ambient;
uniform vec3 sunDirection;

out vec3 fragPosition;
out vec2 fragUv;
out vec3 fragInShadowMap;
out vec4 fragPointColor;        // and the fog
out vec3 fragPointDirection;
flat out vec4 faceColor;
flat out vec4 faceNormal;       // and the share of the sun that the face catches
flat out vec4 faceAmbient;      // and the share of grey
flat out vec4 faceGlow;         // rim light, emission
flat out vec3 faceState;        // how nearly it is seen edge-on, share of stone, share of the ring

#include "surface.glsl"
#include "records.glsl"

void shadeFace(int record, vec3 place, vec3 facing, float grey)
{
    faceColor = color * read(record + ColorField);
    int region = int(tint + 0.5);
    if (region != 0)
        faceColor *= read(record + (region == 4 ? 1 : region + 1));
    faceNormal = vec4(facing, clamp(dot(facing, -sunDirection) * 0.8 + 0.2, 0.0, 1.0));
    faceAmbient = vec4(ambient * (0.8 + 0.2 * facing.y), grey);

    vec3 toEye = flatView == vec3(0.0) ? normalize(eye - place) : -flatView;
    float aside = 1.0 - clamp(dot(facing, toEye), 0.0, 1.0);
    float edge = aside * aside * sqrt(aside);
    vec4 glow = read(record + GlowField);
    if (look == Frozen)
        glow.rgb += vec3(0.45, 0.6, 0.7);
    else if (look == Shadow)
        glow.rgb += vec3(0.55, 0.25, 0.9);
    faceGlow = vec4(glow.rgb * edge, glow.a);
    faceState = vec3(edge, read(record + BlendsField).yz);
}

void main()
{
    int record = currentRecord();
    vec4 skin = read(record + SkinField);
    mat4 world = readWorld(record, skin);
    vec3 place = (world * vec4(position, 1.0)).xyz;
    gl_Position = toClip * vec4(place, 1.0);

    vec3 facing = mat3(world) * normal;
    shadeFace(record, place, facing * inversesqrt(dot(facing, facing) + 1e-20), skin.z);

    vec4 area = look == Ring ? vec4(1.0, 1.0, 0.0, 0.0) : read(record + TextureAreaField);
    fragUv = uv * area.xy + area.zw;
    fragPosition = place;
    fragInShadowMap = (toShadow * vec4(place, 1.0)).xyz * 0.5 + 0.5;
    vec3 pointColor;
    sumPointLights(place, pointColor, fragPointDirection);
    fragPointColor = vec4(pointColor, hasFog ? fogAt(place) : 0.0);
}
