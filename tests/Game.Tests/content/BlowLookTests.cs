/*
 * Checks the skill scripts of the built content against what they show: effects and ground
 * warnings have to fit the radius of the script's harmful blows. Both tests draw on blows, which
 * filters the scripts by shape and by isHarmful. To judge an effect, getReach has play step the
 * engine through it while measure draws its particles, and then picks the frames around the blow.
 * Radii are stored in thousandths of the unit that drawings are measured in.
 */
using System.Numerics;
using brav.vrk.battle.logic.skill.etc;
using brav.vrk.battle.logic.skill.templates;
using brav.vrk.battle.perform.skill.templates;
using Content;
using Engine;
using Engine.Graphics;
using Engine.Stage;
using static ProtoC;

namespace Game.Tests.content;

/// <summary>What is drawn of a blow that reaches an area must be as wide as that area, and come with the blow.</summary>
public sealed class BlowLookTests : ScreenTest
{
    private const int HERO_RADIUS = 500;
    private const int EARLY = 150;
    private const int LATE = 300; // waves take that long to reach their full width
    private const float TOLERANCE = 0.5f;

    /// <summary>
    /// Keyed by path and scale but not by start time, as a recording counts its frames from the
    /// start of the effect and getReach shifts it by effect.time.
    /// </summary>
    private readonly Dictionary<(string, int), List<float>> m_reaches = [];

    private static IEnumerable<(string path, List<SkillTemplateBase> templates)> scripts =>
        from file in ContentBuild.FilesBelow(Path.Combine(Repository.Root, Repository.Output, "resources/Data"))
        where file.StartsWith("skill/")
        let path = Path.ChangeExtension(file, null)
        select (path, SkillReader.getInstance().getSkillInfoByPath(path, SKILL_TYPE.ST_COMBINE).getTemplates()!);

    /// <summary>
    /// A script with two such blows comes up twice, each time with its full list of templates, so
    /// each blow is checked by itself.
    /// </summary>
    private static IEnumerable<(string path, List<SkillTemplateBase> templates, HitLogic blow)> blows =>
        from script in scripts
        from blow in script.templates.OfType<HitLogic>()
        where getRadius(blow.collider) > 0 && isHarmful(script.path, blow.fliter)
        select (script.path, script.templates, blow);

    [Fact]
    public void An_effect_is_as_wide_as_its_blow_and_comes_with_it()
    {
        List<string> faults = [];
        var count = 0;
        foreach (var (path, templates, blow) in blows)
        {
            PlayParticle[] effects = [.. templates.OfType<PlayParticle>()];
            if (effects.Length == 0)
                continue;
            // Frames count from 150 ms before the blow to at least 300 ms after it, or longer if
            // the blow lasts longer. The widest effect of the script decides.
            float reach = effects.Max(effect => getReach(effect, blow.time - EARLY, blow.time + Math.Max(LATE, blow.length)));
            float radius = getRadius(blow.collider) / 1000f;
            if (Math.Abs(reach - radius) > TOLERANCE)
                faults.Add($"{path} reaches {radius}, but is drawn {reach:0.0} wide when it hits");
            count++;
        }
        Assert.True(faults.Count == 0, string.Join('\n', faults));
        Assert.True(count > 30);
    }

    [Fact]
    public void Whoever_stands_outside_a_warning_is_safe()
    {
        List<string> faults = [];
        // The match is exact: a blow of 1500 needs a warning of 2000. Warnings for another target
        // or without a radius are passed over.
        foreach (var (path, templates, blow) in blows)
            foreach (SkillWarningPerform warning in templates.OfType<SkillWarningPerform>().Where(warning => warning.target == blow.target))
                if (warning.skillWarning.radius is > 0 and int radius && radius != getRadius(blow.collider) + HERO_RADIUS)
                    faults.Add($"{path} reaches {getRadius(blow.collider)}, but warns of {radius}");
        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }

    /// <summary>Returns 0 for shapes that a radius doesn't describe.</summary>
    private static int getRadius(ProtoC.Collider shape) => (COLLIDE_SHAPE)shape.type switch
    {
        COLLIDE_SHAPE.CS_CIRCLE => shape.body.circle.radius,
        COLLIDE_SHAPE.CS_SECTOR => shape.body.sector.radius,
        _ => 0,
    };

    /// <summary>Scripts below "skill/hit" hurt. A skill without one for enemies is meant for friends.</summary>
    private static bool isHarmful(string path, UnitFilter filter) => filter.useConfig
        ? SkillReader.getInstance().getAllItem().Values.Select(skill => skill.getInfo())
            .All(skill => skill.templatePath != path || !string.IsNullOrEmpty(skill.templateOnEnemy))
        : filter.body.combine?.templateOnEnemy?.StartsWith("skill/hit/") == true;

    /// <summary>Returns how far from its centre an effect is seen between two moments of its skill, in milliseconds.</summary>
    private float getReach(PlayParticle effect, int from, int to)
    {
        const int STEP = (int)(FRAME * 1000);
        if (!m_reaches.TryGetValue((effect.assetPath, effect.scale), out var reaches))
            m_reaches[(effect.assetPath, effect.scale)] = reaches = play(effect);
        // Entry n of the recording belongs to the moment effect.time + n * STEP. If none falls
        // into the span, DefaultIfEmpty makes the result 0 instead of letting Max throw.
        return reaches.Where((_, frame) => effect.time + frame * STEP >= from && effect.time + frame * STEP <= to).DefaultIfEmpty().Max();
    }

    private static List<float> play(PlayParticle effect)
    {
        var root = new Node("effect");
        AssetStore.Load<Node>(effect.assetPath)!.Clone().Attach(root);
        root.LocalScale = new Vector3(effect.scale == 0 ? 1 : effect.scale / 1000f);
        List<float> reaches = [];
        for (var frame = 0; frame < 60; frame++)
        {
            // The engine moves on before measuring, so entry 0 already shows one step of the
            // effect. Max throws if the asset has no particle system.
            step();
            reaches.Add(root.allBelow<ParticleSystem>().Max(measure));
        }
        root.Destroy();
        return reaches;
    }

    private static float measure(ParticleSystem particles)
    {
        const int FAINT = 24;
        // All textures but those of rings fade towards their edges.
        float seen = particles.Texture?.Name is "Effects/Textures/Ring" or "Effects/Textures/Line" ? 0.95f : 0.55f;
        DrawList picture = Platform.Frame.Add(new Viewpoint(), new Lighting());
        particles.Draw(picture);
        List<float> reaches = [0];
        for (var i = 0; i < picture.Vertices.Length; i += 4)
        {
            // Four vertices make a quad. Corners 0 and 2 lie opposite, so their midpoint is its
            // centre; half the side from 0 to 3, times the visible share, is added to the centre's
            // distance.
            ReadOnlySpan<QuadVertex> corners = picture.Vertices.Slice(i, 4);
            if (corners[0].Color.A >= FAINT)
                reaches.Add(fromCenter((corners[0].Position + corners[2].Position) / 2) + seen * Vector3.Distance(corners[0].Position, corners[3].Position) / 2);
        }
        foreach (MeshDraw body in picture.Meshes)
            reaches.Add(body.Mesh.Vertices.Max(corner => fromCenter(Vector3.Transform(corner.Position, body.World))));
        reaches.Sort();
        // Leaves out stray particles: of 20 sorted entries the one at index 18 is taken, while up
        // to 10 entries give the largest.
        return reaches[reaches.Count * 9 / 10];

        static float fromCenter(Vector3 point) => new Vector2(point.X, point.Z).Length();
    }
}
