// Shared by both stages. The constants look, blend, hasTexture, blendsBones, hasShadows, hasFog, hasLargeFaces and marksGlow are
// declared by SurfaceVariant.

const int Lit = 0, Unlit = 1, Frozen = 2, Stone = 3, Stealth = 4, Shadow = 5, Ring = 6;
const int Solid = 0, Additive = 2;

uniform vec4 pointPlaces[8];    // position, 1 / range
uniform vec4 pointColors[8];

#include "fog.glsl"

// Sums the point lights at a place, and the directions to them weighted by their brightness. Neither depends on the normal,
// so both can be interpolated between vertices that several faces share.
void sumPointLights(vec3 place, out vec3 color, out vec3 direction)
{
    color = direction = vec3(0.0);
    float total = 1e-5;
    for (int i = 0; i < 8; i++)
    {
        vec3 way = pointPlaces[i].xyz - place;
        float squared = dot(way, way) + 1e-8;
        float perLength = inversesqrt(squared);
        float near = max(1.0 - squared * perLength * pointPlaces[i].w, 0.0);
        vec3 light = pointColors[i].rgb * (near * near);
        float brightness = light.r + light.g + light.b;
        color += light;
        direction += way * (perLength * brightness);
        total += brightness;
    }
    direction /= total;
}
