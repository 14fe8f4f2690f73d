/*
 * Checks how the presentation layer follows the battle logic: positions, turns, animations and the
 * main camera. The tests change logic state on the fixture's hero or camera by hand, call render
 * to advance only the presentation, and read the scene back. Logic time therefore moves only where
 * a test raises currentFrame itself or calls step or settle.
 */
using System.Numerics;
using brav.vrk.battle.logic.skill.e;
using brav.vrk.battle.perform.camera;
using brav.vrk.battle.perform.common;
using brav.vrk.battle.perform.skill.templates;
using Engine;
using Engine.Stage;
using lumo.math;
using lumo.pyxo;

namespace Game.Tests.perform;

public sealed class MovementTests : PerformFixture
{
    [Theory]
    [InlineData(33)]
    [InlineData(17)]
    [InlineData(7)]
    public void A_running_unit_is_shown_at_an_even_speed(int frameTime)
    {
        VInt stride = (VInt)3 / 10;
        List<float> steps = [];
        float shown = 0;
        for (int now = frameTime, due = LOGIC_FRAME; now < 4000; now += frameTime)
        {
            // Runs each logic frame that has fallen due, so the hero's position jumps by 0.3 at a
            // time. With 7 ms renders, about nine pictures share one jump and must spread it
            // evenly.
            for (; due <= now; due += LOGIC_FRAME)
            {
                battle.frame.currentFrame++;
                hero.location.position.x += stride;
            }
            render(milliseconds: frameTime);
            // The first 500 ms are left out, since the figure is still catching up from its
            // starting place.
            if (now > 500)
                steps.Add(visual(hero).WorldPosition.X - shown);
            shown = visual(hero).WorldPosition.X;
        }

        // At 33 ms of a 66 ms logic frame this is half a stride, 0.15.
        float even = stride.AsFloat() * frameTime / LOGIC_FRAME;
        Assert.InRange(steps.Min() / even, 0.6f, 1);
        Assert.InRange(steps.Max() / even, 1, 1.4f);
        // The picture may trail the logic by up to 2.5 strides, here 0.75, but may not run ahead.
        Assert.InRange(hero.location.position.x.AsFloat() - shown, 0, 2.5f * stride.AsFloat());
    }

    [Fact]
    public void A_unit_snaps_to_its_position_when_far_behind_or_when_forced()
    {
        render();
        battle.frame.currentFrame += 100;
        hero.location.position.x = 30;
        render();
        Assert.Equal(hero.location.position, hero.performLocationControl!.getPerformPosition());

        // Only one frame passes this time, unlike the jump of 100 above, so the snap has to come
        // from the event.
        battle.frame.currentFrame++;
        hero.location.position.x = 5;
        ForceSyncPositionEvent.dispatch(hero);
        render();
        Assert.Equal(5, visual(hero).WorldPosition.X);
    }

    [Theory]
    [InlineData(1, 0, 33, 45)]
    [InlineData(-1, 0, 33, -45)]
    [InlineData(1, 0, 99, 90)]
    [InlineData(0, 1, 33, 0)]
    public void A_turn_covers_the_share_of_a_logic_frame_that_has_passed(int x, int z, int time, float yaw)
    {
        // Each turn starts from +Z. Half a logic frame covers 45 of 90 degrees, and 99 ms stops at
        // 90 instead of overshooting.
        Vector3 forward = Perform_LocationControl.getClosePerformForward(VInt3.forward, new VInt3(x, 0, z), time, LOGIC_FRAME, out _);
        Assert.Equal(yaw, float.RadiansToDegrees(MathF.Atan2(forward.X, forward.Z)), 0.01f);
    }

    [Fact]
    public void The_animator_plays_what_the_logic_chose_in_every_frame()
    {
        settle();
        run(new PlayAnimation { animation = "Spell01", priority = 5, speed = 2000, length = 1000 });
        render(3);
        AnimatorState state = visual(hero).GetBelow<Animator>()!.GetState(0);
        Assert.Equal("Spell01", state.Name);
        Assert.Equal(3 * 0.033f * 2, state.Time * state.Length, 0.001f);

        step(20);
        render();
        Assert.Equal("Idle", visual(hero).GetBelow<Animator>()!.GetState(0).Name);
    }

    [Fact]
    public void The_camera_visits_a_place_until_a_newer_script_claims_it()
    {
        MainCameraController camera = battle.cameraGroupControl.getMainCameraController()!;
        camera.TracedObject = new Node { WorldPosition = new Vector3(2, 5, 2) };
        render();
        Handle first = camera.getActiveHandle();
        camera.customMove(first, new VInt2(10, 20), moveDuration: 0, stayDuration: 1000);
        render(5);
        Assert.Equal(new Vector3(10, 0, 20), camera.LookAtPosition);

        // Replaces the active handle, so the move below with the old one is ignored. Only about
        // 200 ms of the 1000 ms stay have been rendered, so the return to the traced object isn't
        // a timeout.
        camera.updateActiveHandle();
        camera.customMove(first, new VInt2(30, 30), moveDuration: 0, stayDuration: 1000);
        render();
        Assert.Equal(new Vector3(2, 0, 2), camera.LookAtPosition);

        battle.cameraGroupControl.selectCamera(CameraType.Hero);
        Assert.Null(battle.cameraGroupControl.getMainCameraController());
        Assert.Equal("Hero", Camera.Main!.Node.Name);
    }
}
