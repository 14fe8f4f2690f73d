// Reads what DrawRecords has written: a record for each mesh to draw, then the matrices of all bones.

layout(location = 4) in vec4 bones;
layout(location = 5) in vec4 weights;

uniform sampler2D draws;
uniform int firstDraw;

const int RecordSize = 16;
const int ColorField = 0, BlendsField = 8, TextureAreaField = 9, WorldField = 10, SkinField = 14, GlowField = 15;

vec4 read(int place)
{
    return texelFetch(draws, ivec2(place & 1023, place >> 10), 0);
}

mat4 readMatrix(int place)
{
    return mat4(read(place), read(place + 1), read(place + 2), read(place + 3));
}

int currentRecord()
{
    return (firstDraw + gl_InstanceID) * RecordSize;
}

// The skin field holds the first bone, the number of bones, and the share of grey.
mat4 readWorld(int record, vec4 skin)
{
    ivec4 bone = int(skin.x) + min(ivec4(bones + 0.5), int(skin.y) - 1) * 4;
    mat4 world = readMatrix(skin.y > 0.0 ? bone.x : record + WorldField);
    if (blendsBones && skin.y > 0.0 && weights.y > 0.0)
        world = world * weights.x + readMatrix(bone.y) * weights.y + readMatrix(bone.z) * weights.z + readMatrix(bone.w) * weights.w;
    return world;
}
