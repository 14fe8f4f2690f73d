/*
 * Drives an Animator on a small figure and checks the poses, states and events that result. The
 * motions come from one text, and their offsets are added to the rest pose, in which the arm
 * stands at x = 10. The animator is disabled, so its time passes where a test calls Advance;
 * Advance(0) applies a Play, CrossFade or parameter change without moving time. The clone test
 * instead enables the copy's animator and steps the world.
 */
using System.Numerics;
using Engine.Stage;

namespace Engine.Tests.Stage;

public sealed class AnimatorTests : WorldTest
{
    private const string Motions = """
        upper: parts=[Arm]
        Idle: length=1 loop=true
          Arm: px=0
          Leg: px=0
        Run: length=0.5 loop=true events=[0.1,left 0.35,right]
          Arm: px=1
          Leg: px="0,0,4 0.5,2,4" x=90
        Wave: length=2
          Arm: px=5
        Idle: length=1 loop=true when=Blend,3
          @Idle
          Arm: px=9
        Walk: length=1 loop=true pace=4
          Leg: px=4
        Walk: length=1 loop=true pace=2
          Leg: px=2
        Walk: length=1 loop=true pace=4 when=Blend,3
          @Walk
          Arm: px=7
        Walk: length=1 loop=true pace=2 when=Blend,3
          @Walk
          Arm: px=7
        """;

    private sealed class Listener : Component, IMotionListener
    {
        public readonly List<string> Heard = [];
        public void OnMotionEvent(string name) => Heard.Add(name);
    }

    private readonly Node _figure;
    private readonly Node _arm;
    private readonly Node _leg;
    private readonly Animator _animator;

    public AnimatorTests()
    {
        _figure = new Node("figure");
        // The arm lies one level deeper than the leg, so a motion must find its part by name and
        // not only among direct children.
        _arm = new Node("Arm", new Node("Body", _figure)) { LocalPosition = new Vector3(10, 1, 0) };
        _leg = new Node("Leg", _figure);
        _animator = _figure.Add(new Animator { Enabled = false, Motions = MotionText.Read("Test", Motions) });
    }

    [Fact]
    public void Cross_fades_end_on_time_for_any_step_length()
    {
        _animator.Advance(0.25f);
        Assert.Equal(("Idle", 0.25f, 1f), (_animator.GetState(0).Name, _animator.GetState(0).Time, _animator.GetState(0).Length));

        _animator.CrossFade("Run", 0.1f, offset: 0.25f);
        _animator.Advance(0);
        Assert.Equal((true, 0.1f, 0f), _animator.GetFade(0));
        // Half of the 0.1 s fade has passed, so the arm is half way from Idle's 10 to Run's 10 +
        // 1.
        _animator.Advance(0.05f);
        Assert.Equal(10.5f, _arm.LocalPosition.X, 4);
        // A new fade starts from the current pose.
        _animator.CrossFade("Wave", 0.1f);
        _animator.Advance(0);
        Assert.Equal(10.5f, _arm.LocalPosition.X, 4);
        Assert.Equal(Vector3.One, _arm.LocalScale);
        // Time counts rounds and not seconds: 5 s of a motion 2 s long give 2.5. It goes on past 1
        // although Wave does not loop.
        _animator.Advance(5);
        Assert.False(_animator.GetFade(0).IsFading);
        Assert.Equal(new Vector3(15, 1, 0), _arm.LocalPosition);
        Assert.Equal(2.5f, _animator.GetState(0).Time);
    }

    /// <summary>
    /// The parameter picks the arm and the pace picks the leg. Pace 3.5 takes the gait of the
    /// nearer 4 and pace 1 that of 2, while stance 3 moves the arm to 10 + 7.
    /// </summary>
    [Theory]
    [InlineData(0, 3.5f, 10, 4)]
    [InlineData(0, 1, 10, 2)]
    [InlineData(3, 3.5f, 17, 4)]
    [InlineData(3, 1, 17, 2)]
    public void A_stance_has_the_gaits_of_every_pace(float stance, float pace, float arm, float leg)
    {
        _animator.Play("Walk");
        _animator.SetFloat(Animator.HashOf("Blend"), stance);
        _animator.Pace = pace;
        _animator.Advance(0);
        Assert.Equal((arm, leg), (_arm.LocalPosition.X, _leg.LocalPosition.X));
    }

    [Fact]
    public void The_second_layer_moves_only_the_upper_part()
    {
        _animator.Play("Run", offset: 0.25f);
        _animator.Play("Wave", layer: 1);
        // 0.25 s is half of Run, where the leg is half way from 0 to 2. Run alone would put the
        // arm at 11, but the upper layer replaces that with Wave's 10 + 5.
        _animator.Advance(0);

        Assert.Equal(15, _arm.LocalPosition.X);
        Assert.Equal(1, _leg.LocalPosition.X, 4);
        Assert.Equal(90, _leg.LocalAngles.X, 2);
    }

    [Fact]
    public void Every_motion_event_is_raised_once()
    {
        var listener = _figure.Add<Listener>();
        _animator.Play("Run");
        // An event exactly at the end of a step waits for the next step, so two steps that meet at
        // 0.1 s cannot both raise it.
        _animator.Advance(0.1f);
        Assert.Empty(listener.Heard);
        _animator.Advance(0.05f);
        // This step runs from 0.15 s to 0.7 s, across the end of the round at 0.5 s. It raises
        // right at 0.35 s and the second round's left at 0.6 s; the next step passes right at 0.85
        // s.
        _animator.Advance(0.55f);
        _animator.Advance(0.2f);

        Assert.Equal(["left", "right", "left", "right"], listener.Heard);

        // The upper layer raises events only when it plays a different state than the base layer.
        _animator.Play("Idle");
        _animator.Play("Run", layer: 1);
        _animator.Advance(0.2f);
        _animator.Play("Run");
        _animator.Play("Run", layer: 1);
        _animator.Advance(0.2f);
        Assert.Equal(["left", "left"], listener.Heard[4..]);
    }

    [Theory]
    [InlineData(100)]
    [InlineData(1e30f)]
    public void A_step_over_many_rounds_raises_no_event_twice(float seconds)
    {
        var listener = _figure.Add<Listener>();
        _animator.Play("Run");
        // 100 s are 200 rounds of Run, yet one step may raise a name only once. With 1e30 the
        // number of rounds is far beyond the range of an integer.
        _animator.Advance(seconds);
        Assert.Equal(listener.Heard.Distinct(), listener.Heard);
    }

    [Fact]
    public void A_state_played_by_the_wildcard_motion_keeps_its_name()
    {
        _animator.Motions = MotionText.Read("Test", "*: length=1\n  Arm: px=1");
        _animator.Play("Spell07");
        Assert.Equal("Spell07", _animator.GetState(0).Name);
    }

    [Fact]
    public void A_parameter_chooses_among_motions_and_unknown_names_do_nothing()
    {
        _animator.Advance(0);
        Assert.True(_animator.HasParameter(Animator.HashOf("Blend")));
        _animator.SetFloat(Animator.HashOf("Blend"), 2);
        _animator.SetFloat(Animator.HashOf("Other"), 2);
        _animator.CrossFade("None", 0.1f);
        _animator.Play("Run", layer: 7);
        _animator.Advance(0);

        // Blend is 2, which is nearer to 3 than to 0, so the second Idle gives 10 + 9.
        Assert.Equal(19, _arm.LocalPosition.X);
        Assert.Equal("Idle", _animator.GetState(0).Name);
        Assert.False(_animator.HasState(0, Animator.HashOf("None")));
    }

    [Fact]
    public void A_clone_of_an_animated_figure_has_the_original_rest_pose()
    {
        _animator.Play("Run", offset: 0.25f);
        _animator.Advance(0);
        var copy = _figure.Clone();
        copy.Get<Animator>()!.Enabled = true;
        // The original's arm stands at 11 when it is copied. Had the copy taken that as its rest
        // pose, its Idle would show 11 and not 10.
        World.Step(0.1f);

        Assert.Equal(10, copy.Find("Body/Arm")!.LocalPosition.X);
    }
}
