/*
 * Tests how an owner creates, starts, runs, finds and stops the controls registered for it. The
 * sample classes at the end each stand for one case through their RegisterControl attribute or an
 * override: replaced, disabled, loaded, failing, or waiting for another control. SampleControl
 * writes each routine call into the owner's calls, from which the tests read the order.
 */
using brav.core;

namespace Game.Tests.core;

public class ControlTests : GameFixture
{
    [Fact]
    public void Controls_are_found_by_class_and_run_in_the_order_in_which_they_started()
    {
        var owner = new SampleOwner(loadFromBuff: false);

        Assert.Equal(0, owner.start());
        Assert.Null(owner.getControl<SampleDisabled>());
        Assert.IsType<SampleReplacement>(owner.getControl<SampleReplaced>());
        // Nothing here assigns these fields; start fills them, even the one in the nested body.
        Assert.Same(owner.getControl<SampleEarly>(), owner.early);
        Assert.Same(owner.getControl<SampleLate>(), owner.body.late);

        owner.calls.Clear();
        owner.routine(66);
        owner.routinePerform(16);
        // SampleLate comes after SampleEarly because its checkStart held it back, and lateRoutine
        // follows once the routines are through.
        Assert.Equal(
            ["SampleReplacement.routine", "SampleEarly.routine", "SampleLate.routine", "SampleLate.lateRoutine",
             "SampleReplacement.perform", "SampleEarly.perform", "SampleLate.perform"],
            owner.calls);

        Assert.Equal(0, owner.stop());
        Assert.Null(owner.getControl<SampleEarly>());
    }

    [Fact]
    public void A_loaded_owner_creates_only_the_controls_that_were_not_loaded()
    {
        var owner = new SampleOwner(loadFromBuff: true);
        // Takes the place of loading: the parameterless constructor is given no owner, yet
        // attaches to the one created just before. It has to run before start, which would
        // otherwise create this control.
        var read = new SampleEarly();

        Assert.Same(owner, read.getOwner());
        Assert.Equal(0, owner.start());
        Assert.Same(read, owner.getControl<SampleEarly>());
        // A loaded control is found by class, but start doesn't put it into the field.
        Assert.Null(owner.early);
        Assert.Equal(["opened", "prepared"], owner.calls.Where(call => call is "opened" or "prepared"));
    }

    [Fact]
    public void A_control_that_fails_to_start_aborts_the_start()
    {
        var owner = new SampleOwner(loadFromBuff: false) { earlyResult = 3 };

        // The code from doStart comes back as the result of start. Only SampleReplacement had
        // started by then, so it alone runs below.
        Assert.Equal(3, owner.start());
        owner.routine(66);
        Assert.Equal(["SampleReplacement.routine"], owner.calls);
    }
}

internal sealed partial class SampleOwner(bool loadFromBuff) : ControlOwner_Proto(loadFromBuff)
{
    public SampleEarly? early;
    public SampleBody body = new();

    public readonly List<string> calls = [];
    internal int earlyResult;
}

internal sealed class SampleBody
{
    public SampleLate? late;
    public SampleBody? none = null;
}

internal abstract class SampleControl : ControlBase<SampleOwner>
{
    protected SampleControl(SampleOwner owner) : base(owner) { }

    protected SampleControl() { }

    public override void routine(int deltaTime) => note("routine");

    public override void lateRoutine(int deltaTime) => note("lateRoutine");

    public override void routinePerform(int deltaTime) => note("perform");

    /// <summary>
    /// Uses the runtime class, so a replacement is listed under its own name and not that of the
    /// class it replaces.
    /// </summary>
    private void note(string call) => getOwner().calls.Add($"{GetType().Name}.{call}");
}

[RegisterControl(typeof(SampleOwner), Routine = true)]
internal sealed class SampleEarly : SampleControl
{
    public SampleEarly(SampleOwner owner) : base(owner) { }

    public SampleEarly() { }

    public override int doStart() => getOwner().earlyResult;

    public override void openFromBuff() => getOwner().calls.Add("opened");

    public override void onOwnerDataPrepared() => getOwner().calls.Add("prepared");
}

/// <summary>Registered first, but can only start after another control.</summary>
[RegisterControl(typeof(SampleOwner), Routine = true, LateRoutine = true)]
internal sealed class SampleLate(SampleOwner owner) : SampleControl(owner)
{
    /// <summary>
    /// Holds this control back until SampleEarly has started, and relies on that control existing
    /// by then.
    /// </summary>
    public override bool checkStart() => getOwner().getControl<SampleEarly>()!.isStarted();
}

[RegisterControl(typeof(SampleOwner))]
internal class SampleReplaced(SampleOwner owner) : SampleControl(owner);

[RegisterControl(typeof(SampleOwner), ReplaceControlType = typeof(SampleReplaced), Routine = true)]
internal sealed class SampleReplacement(SampleOwner owner) : SampleReplaced(owner);

[RegisterControl(typeof(SampleOwner), Routine = true)]
internal sealed partial class SampleDisabled : SampleControl
{
    public override bool isEnabled() => false;
}
