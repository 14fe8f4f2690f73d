/*
 * Compares lookups, event dispatch, routine calls and text formatting of the framework with
 * dictionaries, delegates, plain virtual calls and string.Format. The setup starts 250 owners and
 * collects their four controls each into one flat list of 1,000. It also fills the dictionaries
 * and registers the event handler that the benchmarks use. The small control and event classes at
 * the end do next to nothing, so that the cost of reaching them dominates.
 */
using BenchmarkDotNet.Attributes;
using BenchmarkDotNet.Configs;
using brav;
using brav.core;

/// <summary>What runs all the time in the framework, each against the plain .NET way to do the same.</summary>
[ShortRunJob]
[MemoryDiagnoser]
[GroupBenchmarksBy(BenchmarkLogicalGroupRule.ByCategory)]
[CategoriesColumn]
public class CoreBenchmarks
{
    /// <summary>
    /// Times four controls for each owner this gives the 1,000 of the benchmark category; change
    /// them together.
    /// </summary>
    private const int OWNERS = 250;

    private readonly MeasuredOwner[] m_owners = new MeasuredOwner[OWNERS];
    private readonly List<AbstractControl> m_controls = [];
    private readonly Dictionary<Type, object> m_byType = [];
    private readonly Dictionary<Type, Action<EventBase>> m_actions = [];
    /// <summary>
    /// One instance for all calls, so neither event benchmark includes creating an event.
    /// </summary>
    private readonly MeasuredEvent m_event = new();
    private int m_count;

    [GlobalSetup]
    public void setUp()
    {
        for (var i = 0; i < OWNERS; i++)
        {
            var owner = m_owners[i] = new MeasuredOwner();
            owner.start();
            // The controls are fetched after start(), and each of the four must be found by then.
            // They are grouped by owner, so the list mixes the four types in turn.
            m_controls.AddRange([owner.getControl<FirstMeasured>()!, owner.getControl<SecondMeasured>()!,
                owner.getControl<ThirdMeasured>()!, owner.getControl<FourthMeasured>()!]);
        }
        m_byType[typeof(EventModule)] = EventModule.getInstance();
        // The same control that Control() asks the first owner for, so both ways give the same
        // object.
        m_byType[typeof(ThirdMeasured)] = m_owners[0].getControl<ThirdMeasured>()!;
        m_actions[typeof(MeasuredEvent)] = _ => m_count++;
        // The handler adds one to a counter, as the delegate above does, which leaves the dispatch
        // as the difference between the two.
        EventModule.getInstance().registerGlobalEventHandle(typeof(MeasuredEvent), new MeasuredHandler());
    }

    [Benchmark(Baseline = true), BenchmarkCategory("module")]
    public object Module_from_a_dictionary() => m_byType[typeof(EventModule)];

    [Benchmark, BenchmarkCategory("module")]
    public object Module() => EventModule.getInstance();

    [Benchmark(Baseline = true), BenchmarkCategory("control")]
    public object Control_from_a_dictionary() => m_byType[typeof(ThirdMeasured)];

    [Benchmark, BenchmarkCategory("control")]
    public object? Control() => m_owners[0].getControl<ThirdMeasured>();

    [Benchmark(Baseline = true), BenchmarkCategory("event")]
    public void Delegate_by_type() => m_actions[m_event.GetType()](m_event);

    [Benchmark, BenchmarkCategory("event")]
    public void Event() => EventModule.getInstance().dispatchEvent(m_event);

    [Benchmark(Baseline = true), BenchmarkCategory("1,000 controls")]
    public void A_thousand_virtual_calls()
    {
        // Calls the controls directly and skips the owners; this is the least that 1,000 updates
        // can cost.
        foreach (var control in m_controls)
            control.routine(66);
    }

    [Benchmark, BenchmarkCategory("1,000 controls")]
    public void A_thousand_controls()
    {
        // Goes through the 250 owners, so the gap to the baseline is the cost of their own
        // dispatch.
        foreach (var owner in m_owners)
            owner.routine(66);
    }

    /// <summary>
    /// string.Format takes objects, so the two integers are boxed on each call in addition to the
    /// new string.
    /// </summary>
    [Benchmark(Baseline = true), BenchmarkCategory("text")]
    public string Composite_format() => string.Format("{0}/{1} {2}", m_owners.Length, 17, "HP");

    [Benchmark, BenchmarkCategory("text")]
    public string Pooled_format() => xstring.get().format("{0}/{1} {2}", m_owners.Length, 17, "HP");

    private sealed class MeasuredEvent : EventBase;

    private sealed class MeasuredHandler : brav.core.EventHandler
    {
        private int m_count;

        public override void onEvent(EventBase e) => m_count++;
    }
}

internal sealed partial class MeasuredOwner : ControlOwner;

/// <summary>
/// A single addition gives the virtual call an effect and hardly any work of its own.
/// </summary>
internal abstract class MeasuredControl(MeasuredOwner owner) : ControlBase<MeasuredOwner>(owner)
{
    private int m_time;

    public override void routine(int deltaTime) => m_time += deltaTime;
}

/// <summary>
/// The four classes differ in type alone, which gives the lookup by type something to tell apart
/// and the virtual calls several targets.
/// </summary>
[RegisterControl(typeof(MeasuredOwner), Routine = true)]
internal sealed class FirstMeasured(MeasuredOwner owner) : MeasuredControl(owner);

[RegisterControl(typeof(MeasuredOwner), Routine = true)]
internal sealed class SecondMeasured(MeasuredOwner owner) : MeasuredControl(owner);

[RegisterControl(typeof(MeasuredOwner), Routine = true)]
internal sealed class ThirdMeasured(MeasuredOwner owner) : MeasuredControl(owner);

[RegisterControl(typeof(MeasuredOwner), Routine = true)]
internal sealed class FourthMeasured(MeasuredOwner owner) : MeasuredControl(owner);
