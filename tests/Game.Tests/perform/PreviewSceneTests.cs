/*
 * Drags the pointer over character models, on the role creation screen and in a plain scene, and
 * checks how far their forward direction swings, then loads the feature test scene and reads its
 * table.
 */
using System.Numerics;
using brav.ui;
using Engine;
using Engine.Stage;
using Engine.Widgets;

namespace Game.Tests.perform;

public sealed class PreviewSceneTests : ScreenTest
{
    [Fact]
    public void Dragging_turns_the_front_of_a_new_character_with_the_pointer()
    {
        UIModule.getInstance().open(UIPaths.CREATE_ROLE);
        step(2);
        Node model = node("VRK/CreateRoleUI/3d/model");
        float before = Vector3.Normalize(model.Forward).X;
        drag(centreOf(node("VRK/CreateRoleUI/dragArea")), new Vector2(200, 0));
        Assert.InRange(Vector3.Normalize(model.Forward).X - before, 0.4f, 0.8f);
    }

    [Theory]
    [InlineData(0, true)]
    [InlineData(400, false)]
    public void A_model_in_a_scene_turns_only_when_the_drag_starts_on_it(float aside, bool turns)
    {
        Assert.True(Scenes.Load("Scenes/AvatarPreview"));
        step(2);
        Node model = World.Find("Walkthrough")!;
        float before = model.Forward.X;
        // Aims one unit above the model's origin, at its body rather than its feet.
        Vector3 inView = Camera.Main!.View.ToViewport(model.WorldPosition + Vector3.UnitY);
        // drag counts pixels from the screen centre, so a viewport x of 0.6 on a 1000 pixel wide
        // screen becomes 100. The 400 pixels aside make the drag start off the model.
        drag((new Vector2(inView.X, inView.Y) - new Vector2(0.5f)) * Screen.Size + new Vector2(aside, 0), new Vector2(60, 0));
        Assert.Equal(turns, model.Forward.X > before + 0.3f);
    }

    [Fact]
    public void The_feature_tests_run_and_read_their_table()
    {
        Assert.True(Scenes.Load("Scenes/FeatureTests"));
        step(60);
        Assert.Equal("combat", World.Find("Root")!.Need<DTTest>().firstRow!.name);
    }
}
