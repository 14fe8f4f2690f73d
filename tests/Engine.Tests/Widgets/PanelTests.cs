using System.Numerics;
using Engine.Graphics;
using Engine.Stage;
using Engine.Widgets;

namespace Engine.Tests.Widgets;

public class PanelTests : WidgetTest
{
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_destroyed_or_moved_widget_is_no_longer_drawn(bool isDestroyed)
    {
        var list = new Node("list", Root);
        var widget = Make<Sprite>(list).Node;
        Assert.Equal(1, CountDrawn(Root));
        list.Add<Panel>();
        Assert.Equal((0, 1), (CountDrawn(Root), CountDrawn(list)));

        new Node("other", Root).Add<Panel>();
        if (isDestroyed)
            widget.Destroy();
        else
            widget.SetParent(Root);
        Assert.Equal((isDestroyed ? 0 : 1, 0), (CountDrawn(Root), CountDrawn(list)));
    }

    [Fact]
    public void A_world_panel_does_not_draw_its_3D_renderers()
    {
        var ground = new Node("ground");
        ground.Add<Panel>().InWorld = true;
        ground.Add<ParticleSystem>();
        Make<Sprite>(ground);
        Assert.Equal(1, CountDrawn(ground));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_size_of_a_sprite_decides_its_resolution_on_the_screen_but_not_in_the_world(bool isInWorld)
    {
        Root.Get<Panel>()!.InWorld = isInWorld;
        var atlas = new SizingAtlas();
        var sprite = Make<Sprite>(Root, width: 8000, height: 8000);
        (sprite.Atlas, sprite.SpriteName) = (atlas, "circle");
        sprite.Draw(new QuadList());
        Assert.Equal(isInWorld ? null : sprite.Size, atlas.Asked);
    }

    [Fact]
    public void A_renderer_joins_a_panel_that_is_added_later()
    {
        var figure = new Node("figure", new Node("list")).Add<ParticleSystem>();
        Assert.Null(figure.Panel);
        var panel = figure.Node.Parent!.Add<Panel>();
        Assert.Equal(1, CountDrawn(panel.Node));
        Assert.Same(panel, figure.Panel);
    }

    private static int CountDrawn(Node node)
    {
        var contents = node.Get<Panel>()!.Contents;
        contents.Update();
        return contents.DrawnCount;
    }

    private sealed class SizingAtlas : Atlas
    {
        public Vector2? Asked { get; private set; }

        internal override AtlasSprite? Find(string name, Vector2 shownSize)
        {
            Asked = shownSize;
            return null;
        }
    }
}
