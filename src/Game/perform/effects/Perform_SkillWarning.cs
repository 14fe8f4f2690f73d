using System.Numerics;
using brav.vrk.battle.logic.skill.templates;
using Engine;
using Engine.Graphics;
using Engine.Widgets;

namespace brav.vrk.battle.perform.common;

/// <summary>Builds the shapes on the ground that warn of where a skill will hit.</summary>
[RegisterControl(typeof(Battle))]
public sealed class Perform_SkillWarning(Battle owner) : BattlePerformControl(owner)
{
    private const string ASSET = "UI/VRK/SkillWarning/SkillWarning";
    private const float WIDGET_SCALE = 0.001f;

    private static readonly Color DANGER = new(1, 0.19607843f, 0.45882353f);
    private static readonly Color SPECTATING = new(0.1f, 1, 0);

    private readonly Stack<PerformSkillWarningData> m_unused = [];

    /// <summary>All warnings, whether shown or pooled.</summary>
    private readonly List<Node> m_created = [];

    /// <summary>Returns null if the warning's template is missing.</summary>
    public PerformSkillWarningData? addSkillWarning(SkillWarning shape, Vector3 position, Vector3 forward)
    {
        if ((m_unused.Count > 0 ? m_unused.Pop() : create()) is not { } data)
            return null;
        data.warningGo.Active = true;
        data.startForward = forward;
        data.skillWarning.Copy(shape);
        Color color = battle.playerControl.getLocalPlayerBattleUnit() != null ? DANGER : SPECTATING;
        Vector2 fullSize = (SKILL_WARNING_TYPE)shape.type == SKILL_WARNING_TYPE.RECTANGLE ? new(shape.length, shape.height) : new(2 * shape.radius);
        shapeSprite(data.warningSprite, shape, Vector2.Zero, color);
        shapeSprite(data.warningRange, shape, fullSize, color);
        data.SetPosition(position);
        data.SetForward(forward);
        return data;
    }

    /// <summary>Hides a warning and keeps it for the next; don't use it afterwards.</summary>
    public void removeSkillWarning(PerformSkillWarningData? data)
    {
        if (data is not { warningGo.ActiveInTree: true })
            return;
        data.warningGo.Active = false;
        m_unused.Push(data);
    }

    public override void close()
    {
        foreach (Node warning in m_created)
            warning.Destroy();
        m_created.Clear();
        m_unused.Clear();
    }

    private PerformSkillWarningData? create()
    {
        if (battle.resourceControl.load(ASSET) is not { } sprites)
            return null;
        var root = new Node("warningGo");
        m_created.Add(root);
        sprites.Attach(root);
        sprites.LocalAngles = new Vector3(90, 0, 0);
        sprites.LocalScale = new Vector3(WIDGET_SCALE);
        sprites.GetChild(0)?.LocalAngles = new Vector3(0, 0, 180);
        return new PerformSkillWarningData(root, sprites.Need<Sprite>("directionRoot/warning"), sprites.Need<Sprite>("directionRoot/range"));
    }

    private static void shapeSprite(Sprite sprite, SkillWarning shape, Vector2 size, Color color)
    {
        bool isRectangle = (SKILL_WARNING_TYPE)shape.type == SKILL_WARNING_TYPE.RECTANGLE;
        sprite.SpriteName = isRectangle ? "square" : "big_circle";
        sprite.Kind = isRectangle ? SpriteKind.Sliced : SpriteKind.Simple;
        sprite.Pivot = isRectangle && (SKILL_WARNING_ANIM_TYPE)shape.animType == SKILL_WARNING_ANIM_TYPE.SIDE ? Pivots.Right : Pivots.Center;
        sprite.FillMode = FillMode.Radial;
        sprite.Fill = (SKILL_WARNING_TYPE)shape.type == SKILL_WARNING_TYPE.SECTOR ? shape.angle / 360f : 1;
        sprite.Size = size;
        sprite.Color = color;
    }
}

/// <summary>One warning on the ground. Its sprites measure in thousandths of a world unit.</summary>
public sealed class PerformSkillWarningData(Node root, Sprite warning, Sprite range)
{
    /// <summary>The height above the ground, which keeps the warning from flickering with it.</summary>
    private const float LIFT = 0.1f;

    public readonly Node warningGo = root;

    /// <summary>The inner shape, which grows while the time runs out.</summary>
    public readonly Sprite warningSprite = warning;

    /// <summary>The full extent.</summary>
    public readonly Sprite warningRange = range;

    public readonly SkillWarning skillWarning = new();
    public Vector3 startForward;

    public void SetPosition(Vector3 position) => warningGo.WorldPosition = position + Vector3.UnitY * LIFT;

    public void SetForward(Vector3 forward)
    {
        float facing = float.RadiansToDegrees(MathF.Atan2(forward.Z, -forward.X)) + 90;
        float roll = (SKILL_WARNING_TYPE)skillWarning.type switch
        {
            SKILL_WARNING_TYPE.RECTANGLE => skillWarning.rotation - facing,
            SKILL_WARNING_TYPE.SECTOR => -(facing + skillWarning.angle / 2),
            _ => 0,
        };
        warningSprite.Node.LocalAngles = warningRange.Node.LocalAngles = new Vector3(0, 0, roll);
    }
}
