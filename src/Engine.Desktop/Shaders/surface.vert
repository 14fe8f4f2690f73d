#version 330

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

vec4 read(int place)
{
    return texelFetch(draws, ivec2(place & 1023, place >> 10), 0);
}

mat4 readMatrix(int place)
{
    return mat4(read(place), read(place + 1), read(place + 2), read(place + 3));
}

void main()
{
    int record = (firstDraw + gl_InstanceID) * RecordSize;
    vec4 skin = read(record + 14);
    mat4 world;
    if (skin.y > 0.0)
    {
        ivec4 bone = int(skin.x) + min(ivec4(bones + 0.5), int(skin.y) - 1) * 4;
        world = readMatrix(bone.x) * weights.x;
        if (weights.y > 0.0)
            world += readMatrix(bone.y) * weights.y;
        if (weights.z > 0.0)
            world += readMatrix(bone.z) * weights.z + readMatrix(bone.w) * weights.w;
    }
    else
    {
        world = readMatrix(record + 10);
    }
    vec4 place = world * vec4(position, 1.0);
    fragPosition = place.xyz;
    fragNormal = mat3(world) * normal;
    gl_Position = toClip * vec4(place.xyz, 1.0);

    vec4 area = read(record + 9);
    fragRawUv = uv;
    fragUv = uv * area.xy + area.zw;
    fragColor = color * read(record);
    int region = int(tint + 0.5);
    if (region != 0)
        fragColor *= read(record + (region == 4 ? 1 : region + 1));

    vec4 rim = read(record + 5);
    vec4 effectRim = read(record + 6);
    vec4 strengths = read(record + 7);
    fragRim = rim.rgb * (rim.a + strengths.z) + effectRim.rgb * strengths.x * strengths.y;
    fragState = vec4(strengths.w, read(record + 8).xyz);
}
