using System.Numerics;
using Engine;
using Engine.Graphics;
using Engine.Stage;
using Engine.Widgets;
using game.ui.common;

namespace Game.Tests.ui.framework.components;

public sealed class EffectTests : ComponentTest
{
    [Fact]
    public void A_tween_group_reports_when_all_its_tweens_have_ended()
    {
        var node = make(".: widget tweenscale enabled=false duration=0.1 from=0.5 tweenalpha enabled=false duration=0.3 from=0 to=1");
        var group = new UITweenGroup(node);
        group.playUITweeners();
        for (var time = 0f; time < 0.2f; time += FRAME)
        {
            step();
            group.playUITweeners(); // finished tweens don't restart
        }
        Assert.False(group.checkStateAllFinished());
        step(10);
        Assert.Equal((true, 1f), (group.checkStateAllFinished(), node.Need<Widget>().Alpha));
        group.resetUITweeners();
        Assert.Equal((false, 0f, 0.5f), (group.checkStateAllFinished(), node.Need<Widget>().Alpha, node.LocalScale.X));
        group.allFinished();
        Assert.True(group.checkStateAllFinished());
        Assert.True(new UITweenGroup(screen).checkStateAllFinished());
    }

    [Fact]
    public void One_effect_of_a_target_plays_at_a_time()
    {
        var target = make("""
            Body/Effects:
              Idle: particles loop=1
              Success: off particles delay=0.5 duration=1 lifetime=0.2,2
                Sparks: particles duration=3 lifetime=1
            """);
        var effects = target.Need("Body/Effects");
        UIParticle.playParticle(target, UIParticle.Type.SUCCESS);
        Assert.Equal((4f, false, true), (UIParticle.duration, effects.Need("Idle").Active, effects.Need("Success").Active));
        Assert.True(UIParticle.checkSameType(UIParticle.Type.SUCCESS));

        UIParticle.playParticle(target, UIParticle.Type.COUNT);
        Assert.Equal(4, UIParticle.duration);
        UIParticle.playParticle(target, UIParticle.Type.ACTIVE);
        Assert.Equal((0f, false), (UIParticle.duration, effects.Need("Success").Active));
        UIParticle.playParticle(new Node("Bare"), UIParticle.Type.SUCCESS);
        Assert.Equal((0f, false), (UIParticle.duration, effects.Need("Success").Active));
    }

    [Fact]
    public void A_running_effect_is_not_restarted_when_it_is_played_again()
    {
        var target = make("Effects/Active: off particles loop=1 rate=100 lifetime=5");
        for (var i = 0; i < 20; i++)
        {
            UIParticle.playParticle(target, UIParticle.Type.ACTIVE);
            step();
        }
        Assert.True(target.Need<ParticleSystem>("Effects/Active").Count > 20);
    }

    [Theory]
    [InlineData("loop=1", true)]
    [InlineData("burst=5", false)]
    public void Only_a_looping_effect_starts_when_its_screen_is_shown_later(string kind, bool starts)
    {
        var target = make($"Effects/Active: off particles rate=100 lifetime=5 {kind}");
        target.Active = false;
        UIParticle.playParticle(target, UIParticle.Type.ACTIVE); // for an answer that came after the screen was closed
        Assert.Equal(starts, isSeenOnReturn());

        UIParticle.playParticle(target, UIParticle.Type.ACTIVE);
        step(5);
        Assert.True(isSeen());
        target.Active = false;
        Assert.Equal(starts, isSeenOnReturn());

        bool isSeen() => target.Need<ParticleSystem>("Effects/Active").Count > 0;

        bool isSeenOnReturn()
        {
            target.Active = true;
            step(5);
            return isSeen();
        }
    }

    [Fact]
    public void A_floating_text_follows_its_world_position_and_ends_once()
    {
        var camera = new Node("Camera") { LocalPosition = new Vector3(0, 1.5f, -10) }.Add<Camera>();
        var text = make("""
            .: off animationcurvetext label=./Text xmin=100 xmax=101 ymin=50 ymax=51 alphacurve="0,1 1,0" scalecurve="0,1 1,2"
            Text: label
            """).Need<AnimationCurveText>();
        var ended = 0;
        text.show(Vector3.Zero, "-128", () => ended++);
        var label = text.Node.Need<Label>("Text");
        Assert.Equal(("-128", 1f, Vector2.Zero), (label.Text, label.Alpha, placeOf(text.Node)));
        step((int)(0.5f / FRAME));
        Assert.Equal((0.5f, 1.5f), (MathF.Round(label.Alpha, 1), MathF.Round(text.Node.LocalScale.X, 1)));
        Assert.Equal((50f, 25f), (MathF.Round(MathF.Abs(text.Node.LocalPosition.X)), MathF.Round(text.Node.LocalPosition.Y)));
        camera.Node.LocalPosition = new Vector3(0, 0, 10); // the position is now behind the camera
        step();
        Assert.Equal(0, label.Alpha);
        step((int)(0.6f / FRAME));
        Assert.Equal((false, 1), (text.Node.Active, ended));
        text.hide();
        Assert.Equal(1, ended);
    }

    [Theory]
    [InlineData(0, 0, 0, true, 0, 0)]
    [InlineData(0, 0, -20, false, 0, 0)]
    [InlineData(100, 0, 0, false, 0, 0)]
    [InlineData(0, 5, 0, true, 0, 540)]
    public void World_positions_are_projected_onto_a_panel(float x, float y, float z, bool isSeen, float panelX, float panelY)
    {
        var camera = new Node("Camera") { LocalPosition = new Vector3(0, 2, -10) }.Add<Camera>();
        camera.FieldOfView = 2 * float.RadiansToDegrees(MathF.Atan(0.5f));
        Assert.Equal(isSeen, UIPanelUtils.WorldToPanelPosition(camera, screen.Need<Panel>(), new Vector3(x, y, z), 2, out var place));
        Assert.Equal(new Vector3(panelX, panelY, 0), Vector3.Round(place));
        Assert.False(UIPanelUtils.WorldToPanelPosition(null, screen.Need<Panel>(), Vector3.Zero, 0, out _));
    }

    [Fact]
    public void Colours_are_packed_with_red_in_the_lowest_byte()
    {
        Assert.Equal(new Rgba(16, 0, 255, 128), UIColorUtils.parseColorUInt32(0x80FF0010));
        Assert.Equal(0xFF0000FFu, UIColorUtils.parseUint32Color(new Color(1, 0, 0)));
        Assert.Equal(new Color(0.4f, 1.2f, 0, 0.5f), UISpriteUtils.setBrightness(new Color(0.2f, 0.6f, 0, 0.5f), 2));
    }

    [Fact]
    public void Layout_components_position_their_nodes()
    {
        var node = make("""
            Spread: widget size=400,50 childrepos
              {0} x4: at=0,7
            Edge/Mid/Left: widget adaptiveanchor
            Edge: panel clipping=soft clipsize=600,200
            Ends/A: at=-100,5
            Ends/B: at=300,5
            Middle: at=0,40 setincenter objl=Ends/A objr=Ends/B
            Canvas: widget size=2400,1080
            Back: widget setbgsize canvas=Canvas
            Tabs: textcolorcomponent colors=[#FFFFFF #FF0000]
              {0} x2: toggle group=3
                Label: label
            """);
        step(2);
        Assert.Equal([-150, -50, 50, 150], node.Need("Spread").Children.Select(child => (int)child.LocalPosition.X));
        Assert.Equal((0f, -300f), (node.Need<Widget>("Edge/Mid/Left").Width, node.Need("Edge/Mid/Left").LocalPosition.X));
        Assert.Equal(new Vector2(100, 40), placeOf(node.Need("Middle")));
        Assert.Equal(new Vector2(2400, 1350), node.Need<Widget>("Back").Size);
        node.Need<Toggle>("Tabs/0").Value = true;
        node.Need<Toggle>("Tabs/1").Value = true;
        Assert.Equal([Color.White, new Color(1, 0, 0)], node.Need("Tabs").Children.Select(tab => tab.Need<Label>("Label").Color));
    }
}
