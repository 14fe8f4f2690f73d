using System.Numerics;
using brav.vrk.battle.logic.net;
using Engine;
using Engine.Audio;
using Engine.Input;
using Engine.Stage;
using Engine.Widgets;

namespace game.scenes;

// Small components that each test one feature of the engine; the scene "FeatureTests" holds them all.

/// <summary>A minimal frame loop for a scene without the game core.</summary>
public sealed class TestScene : SceneRoot
{
    public Battle? m_battle;

    public string username { get; private set; } = "";

    public override void onEnter() => username = Preferences.GetText("username");

    public override void onUpdate()
    {
        var (session, elapsed) = (BattleSessionModule.getInstance().getSession(), (int)(World.Delta * 1000));
        m_battle?.routinePerform(elapsed);
        Selector.getInstance().run();
        BattleSessionModule.getInstance().routine(elapsed);
        session.getBattle()?.routinePerform(elapsed);
    }
}

/// <summary>Space restarts the legs of a running figure in mid-stride, while its upper body goes on.</summary>
public sealed partial class AnimationTest : Component, IFirstFrame, IFrameStep
{
    private const string RUN = "Run";

    [Stored] private Animator m_animator;

    void IFirstFrame.OnFirstFrame()
    {
        m_animator.Enabled = false;
        m_animator.CrossFade(RUN, seconds: 0, layer: 0);
        m_animator.CrossFade(RUN, seconds: 0, layer: 1);
    }

    void IFrameStep.OnFrame()
    {
        var state = m_animator.GetState(0);
        var phase = state.Time % 1;
        if (Platform.Input.WasPressed(Key.Space) && MathF.Abs(phase - 0.5f) < 0.1f)
        {
            m_animator.CrossFade(RUN, seconds: 0, layer: 0);
            m_animator.CrossFade(RUN, seconds: 0, layer: 1, phase * state.Length);
        }
        m_animator.Advance(World.Delta);
    }
}

/// <summary>Keeps one object below another, turned further about that one's up axis.</summary>
public sealed partial class RotateTest : Component, IFrameStep
{
    [Stored] private Node m_cube;
    [Stored] private Node m_cube2;

    void IFrameStep.OnFrame()
    {
        m_cube2.WorldPosition = m_cube.ToWorld(new Vector3(0, -1.5f, 0));
        m_cube2.WorldRotation = m_cube.WorldRotation * Quaternion.CreateFromAxisAngle(Vector3.UnitY, float.DegreesToRadians(35));
    }
}

/// <summary>Fills a wrapping list with twenty numbered rows.</summary>
public sealed class UIWrapSrollTest : Component, IFirstFrame
{
    private const int COUNT = 20;

    void IFirstFrame.OnFirstFrame()
    {
        var list = Node.Need<WrapGrid>("ScrollView/Grid");
        list.HighestRow = COUNT - 1;
        list.Filled = static (row, _, index) => row.Need<Label>("Name_bg/Name").Text = $"Item{index}";
        list.Reset();
    }
}

/// <summary>Space adds a source that plays music, D silences the first, A destroys them all and S unloads unused assets.</summary>
public sealed class SoundTest : Component, IFrameStep
{
    private readonly List<AudioSource> m_audioSources = [];

    void IFrameStep.OnFrame()
    {
        var keys = Platform.Input;
        if (keys.WasReleased(Key.Space))
            Run(addSource());
        if (keys.WasReleased(Key.D) && m_audioSources is [var first, ..])
        {
            first.Stop();
            first.Clip = null;
        }
        if (keys.WasReleased(Key.A))
        {
            m_audioSources.ForEach(static source => source.Node.Destroy());
            m_audioSources.Clear();
        }
        if (keys.WasReleased(Key.S))
            AssetStore.UnloadUnused();
    }

    private IEnumerator<Wait> addSource()
    {
        const string MUSIC = "Sound/Env/bgm_01";
        var source = new Node("Source", Node).Add<AudioSource>();
        m_audioSources.Add(source);
        yield return Wait.For(AssetStore.LoadAsync(MUSIC));
        source.Clip = AssetStore.Load<AudioClip>(MUSIC);
        source.Play();
    }
}

/// <summary>Binds a skinned mesh that was loaded apart to this figure's skeleton, by the names of the bones.</summary>
public sealed partial class BowCombineTest : Component, IFirstFrame
{
    [Stored] private Node m_bow;

    void IFirstFrame.OnFirstFrame()
    {
        var (source, target) = (m_bow.GetBelow<SkinnedRenderer>()!, Node.Need("bow").GetOrAdd<SkinnedRenderer>());
        (target.Mesh, target.SharedMaterial) = (source.Mesh, source.SharedMaterial);
        target.BindTo(Node);
    }
}
