/*
 * Checks the conversions between world, viewport and window coordinates. Viewpoint maps the world
 * to a viewport whose centre is 0.5, 0.5 and keeps the depth in z, without which the way back
 * would be ambiguous. VirtualScreen maps window pixels to screen units around the centre.
 */
using System.Numerics;
using Engine.Graphics;

namespace Engine.Tests.Graphics;

public class ViewpointTests
{
    /// <summary>
    /// With 90 degrees the view is 20 high at depth 10, so y = 5 gives 0.5 + 5 / 20 = 0.75; x is
    /// also divided by the aspect. Points outside the view aren't clamped.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 10, 0.5f, 0.5f)]
    [InlineData(5, 5, 10, 0.5f + 0.25f / VirtualScreen.Aspect, 0.75f)]
    [InlineData(-30, 0, 10, 0.5f - 1.5f / VirtualScreen.Aspect, 0.5f)]
    public void World_positions_map_to_viewport_coordinates(float x, float y, float z, float viewX, float viewY)
    {
        var view = new Viewpoint { FieldOfView = 90 };
        VectorAssert.Near(new Vector3(viewX, viewY, z), view.ToViewport(new Vector3(x, y, z)), tolerance: 1e-3f);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Viewport_coordinates_map_back_to_the_world_position(bool isFlat)
    {
        var view = new Viewpoint
        {
            IsFlat = isFlat,
            Position = new Vector3(3, 8, -4),
            Rotation = Quaternion.CreateFromYawPitchRoll(0.7f, 0.9f, 0.1f),
        };
        var point = new Vector3(4, 1, 2);
        VectorAssert.Near(point, view.FromViewport(view.ToViewport(point)), tolerance: 1e-3f);
    }

    [Theory]
    [InlineData(1920, 1080)]
    [InlineData(1000, 1000)]
    [InlineData(2000, 500)]
    public void Window_and_screen_coordinates_convert_both_ways(int width, int height)
    {
        var screen = new VirtualScreen(width, height);
        // The centre may be off by one window pixel, which is 1 / Scale in screen units.
        Assert.InRange(screen.FromWindow(new Vector2(width, height) / 2).Length(), 0, 1 / screen.Scale);
        Assert.InRange(Vector2.Distance(new Vector2(100, -50), screen.FromWindow(screen.ToWindow(new Vector2(100, -50)))), 0, 0.01f);
        Assert.InRange(screen.PictureLeft, 0, width);
        Assert.InRange(screen.PictureTop, 0, height);
    }
}
