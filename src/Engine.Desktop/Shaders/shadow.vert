#version 330

layout(location = 0) in vec3 position;

uniform mat4 toClip;

#include "records.glsl"

void main()
{
    int record = currentRecord();
    gl_Position = toClip * vec4((readWorld(record, read(record + SkinField)) * vec4(position, 1.0)).xyz, 1.0);
}
