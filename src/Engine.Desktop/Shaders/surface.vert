#version 330
// The constants look, blend, hasTexture, blendsBones and hasShadows are declared by SurfaceVariant.

layout(location = 0) in vec3 position;
layout(location = 1) in vec3 normal;
layout(location = 2) in vec2 uv;
layout(location = 3) in vec4 color;
layout(location = 4) in vec4 bones;
layout(location = 5) in vec4 weights;
layout(location = 6) in float tint;

uniform mat4 toClip;
uniform sampler2D draws;        // a record for each thing to draw, then the matrices of all bones
uniform int firstDraw;

out vec3 fragPosition;
out vec3 fragNormal;
out vec2 fragUv;
out vec2 fragRawUv;
out vec4 fragColor;
flat out vec3 fragRim;
flat out vec4 fragState;        // emission, grey, stone, part of the ring

const int RecordSize = 16;
const int Lit = 0;

vec4 read(int place)
{
    return texelFetch(draws, ivec2(place & 1023, place >> 10), 0);
}

mat4 readMatrix(int place)
{
    return mat4(read(place), read(place + 1), read(place + 2), read(place + 3));
}

mat4 readWorld(int record, vec4 skin)
{
    ivec4 bone = int(skin.x) + min(ivec4(bones + 0.5), int(skin.y) - 1) * 4;
    mat4 world = readMatrix(skin.y > 0.0 ? bone.x : record + 10);
    if (blendsBones && skin.y > 0.0 && weights.y > 0.0)
        world = world * weights.x + readMatrix(bone.y) * weights.y + readMatrix(bone.z) * weights.z + readMatrix(bone.w) * weights.w;
    return world;
}

void main()
{
    int record = (firstDraw + gl_InstanceID) * RecordSize;
    vec4 skin = read(record + 14);      // first bone, number of bones, grey
    mat4 world = readWorld(record, skin);

    vec4 place = world * vec4(position, 1.0);
    fragPosition = place.xyz;
    fragNormal = mat3(world) * normal;
    gl_Position = toClip * vec4(place.xyz, 1.0);

    fragColor = color * read(record);
    int region = int(tint + 0.5);
    if (region != 0)
        fragColor *= read(record + (region == 4 ? 1 : region + 1));

    vec4 glow = read(record + 15);      // light along the edges, emission
    fragRim = glow.rgb;
    fragState = vec4(glow.a, skin.z, look == Lit ? vec2(0.0) : read(record + 8).yz);
    vec4 area = read(record + 9);
    fragRawUv = uv;
    fragUv = uv * area.xy + area.zw;
}
