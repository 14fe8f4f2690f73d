/*
 * Runs real content through the engine: the sample scene, and units loaded by their prefab paths.
 * It checks that a second of the scene leaves animation, trail, particles and skinned parts at
 * work, that units have the needed states and bones, and that a foot stays put while a unit runs.
 * The constructor adds the content folder first, because the loads depend on it.
 */
using System.Numerics;
using Engine.Stage;

namespace Engine.Tests.Stage;

/// <summary>The scene whose picture the client's tests compare, stepped without a window.</summary>
public sealed class SampleSceneTests : WorldTest
{
    public SampleSceneTests() => AssetStore.AddFolder(ContentFolder());

    [Fact]
    public void The_sample_scene_runs_without_a_window()
    {
        Assert.True(Scenes.Load("Scenes/Sample"));
        for (var i = 0; i < 60; i++)
            Platform.RunFrame(1 / 60f);

        var hero = World.Find("Hero")!;
        Assert.Equal("Run", hero.Get<Animator>()!.GetState(0).Name);
        Assert.True(hero.GetBelow<Trail>()!.Count > 2);
        Assert.True(hero.Find("Marker")!.GetBelow<ParticleSystem>()!.Count > 0);
        var parts = AllBelow<SkinnedRenderer>(hero);
        Assert.NotEmpty(parts);
        Assert.All(parts, part => Assert.DoesNotContain(null, part.Bones));
        Assert.True(Platform.Frame.Lists[0].Meshes.Length > 10);
    }

    /// <summary>The game's logic refers to these states and bones by name.</summary>
    [Theory]
    [InlineData("Prefab/Char/Dodovez/dodovez")]
    [InlineData("Prefab/Monster/wolf")]
    [InlineData("Prefab/Monster/imp")]
    [InlineData("Prefab/Monster/emberlord")]
    public void Units_have_all_states_and_sockets(string path)
    {
        var unit = AssetStore.Load<Node>(path)!;
        string[] states = ["Idle", "Run", "Rotate", "Hit", "DeadFly", "Stun", "Dead", "Dead02", "DeadBody", "Drop", "Sleep01", "Sleep02", "Spell01"];
        // Except leaves the required states that the unit lacks, so a failure names them.
        Assert.Empty(states.Except(unit.Get<Animator>()!.Motions!.States));
        Assert.NotNull(unit.FindBelow("Bip001")?.Find("Bip001 Pelvis/Bip001 Spine/Bip001 Spine1"));
    }

    [Theory]
    [InlineData("Prefab/Char/Dodovez/dodovez", 4.5f, 30)]
    [InlineData("Prefab/Char/Dodovez/dodovez", 4.5f, 144)]
    [InlineData("Prefab/Monster/bone_guard", 2.6f, 60)]
    [InlineData("Prefab/Monster/emberlord", 1.4f, 60)]
    [InlineData("Prefab/Monster/wolf", 4, 60)]
    public void A_planted_foot_does_not_slide(string path, float speed, int framesPerSecond)
    {
        const float AnkleHeight = 0.09f;
        var unit = AssetStore.Load<Node>(path)!.Clone();
        var (animator, foot) = (unit.Need<Animator>(), unit.FindBelow("Bip001 L Foot")!);
        // The pace equals the speed at which the loop below moves the unit; with another value the
        // steps would not fit the distance covered.
        animator.Pace = speed;
        animator.Play("Run");
        animator.Advance(0);
        List<float> slips = [];
        for (var frame = 0; frame < 3 * framesPerSecond; frame++)
        {
            var before = foot.WorldPosition;
            unit.LocalPosition += Vector3.UnitZ * speed / framesPerSecond;
            animator.Advance(1f / framesPerSecond);
            // The foot counts as planted only if it is low both before and after the step, which
            // leaves out landing and lifting. A slip of 0 is a foot at rest, and 1 is one carried
            // along with the unit: at speed 4.5 and 30 frames a second the unit moves 0.15 a
            // frame, so a foot that moves 0.015 slips by 0.1.
            if (Math.Max(before.Y, foot.WorldPosition.Y) < AnkleHeight)
                slips.Add(Math.Abs(foot.WorldPosition.Z - before.Z) * framesPerSecond / speed);
        }
        // At 30 frames a second, 9 to 54 of the 90 frames must be planted. The lower limit also
        // keeps Average from an empty list, on which it would throw.
        Assert.InRange(slips.Count / 3f / framesPerSecond, 0.1f, 0.6f);
        Assert.InRange(slips.Average(), 0, 0.15f);
    }

    private static List<T> AllBelow<T>(Node node) where T : Component
    {
        var found = new List<T>();
        node.GetAllBelow(found);
        return found;
    }

    private static string ContentFolder()
    {
        // Walks up from the output folder to the first folder that contains content. If there is
        // none, GetDirectoryName gives null at the root and Path.Combine throws.
        var folder = AppContext.BaseDirectory;
        while (!Directory.Exists(Path.Combine(folder, "content")))
            folder = Path.GetDirectoryName(folder)!;
        return Path.Combine(folder, "content");
    }
}
