using System.Numerics;
using brav.vrk.battle.logic.skill;
using brav.vrk.battle.logic.skill.templates;
using Engine;
using Engine.Graphics;
using Engine.Widgets;
using static ProtoC.SKILL_PREPARE_TYPE;

namespace game.ui.compnents;

/// <summary>Draws on the ground what the held skill will do. One unit of its sprites is a thousandth of a world unit.</summary>
public sealed partial class SkillPrepareCompoment : Component
{
    private const string SELECTION_MARKER = "Effects/Prefab/Common/common_xuanzhong";
    private const int MAX_ARROWS = 20;
    private const float SECTOR_AXIS_ALPHA = 0.7f;
    private const float SECTOR_EDGE_ALPHA = 0.43f;

    [Stored] public Color color = Color.White;

    /// <summary>The offset from the hero to the position circle, in world units.</summary>
    public Vector3 offset;

    private readonly List<VInt3> m_dirs = [];
    private Node selectedVFX;
    private Node m_spriteRoot;
    private Sprite m_rangeSpr;
    private Sprite[] m_dirSprs;
    private Sprite m_seletTargetSprite;
    private Sprite m_leftBound;
    private Sprite m_rightBound;

    /// <summary>Sets the drawing up for the skill in a slot.</summary>
    public void activeSkillPrepare(SkillSlot? slot, BattleUnit caster)
    {
        debuger.assert(slot != null, "slot is null");
        var definition = slot.getInfo();
        debuger.assert(definition != null, $"infoEx is null, id ={slot.id}");
        var skill = definition.getInfo();
        debuger.assert(skill != null, $"info is null, id ={slot.id}");

        m_rangeSpr.Size = new Vector2(2 * skill.skillPrepareRange);
        m_rangeSpr.setVisible(skill.skillPrepareRange != 0);
        m_spriteRoot.LocalPosition = offset = Vector3.Zero;
        activeSelectTargetLine(false);
        foreach (var sprite in m_dirSprs)
            sprite.Alpha = 0;

        var shape = new AimShape(skill);
        switch ((SKILL_PREPARE_TYPE)skill.skillPrepareType)
        {
            case SPT_NORMAL_DIRECTION:
                showFan(shape, definition, caster);
                break;
            case SPT_MOVE_DIRECTION:
                setDirSpriteParam(m_dirSprs[0], "big_arrow", Pivots.Left, new Vector2(shape.length, shape.width));
                break;
            case SPT_CIRCLE_RANGE when shape.length != 0:
                setDirSpriteParam(m_dirSprs[0], "small_circle", Pivots.Center, new Vector2(2 * shape.length));
                break;
            case SPT_NORMAL_TARGET when shape.length != 0:
                showSector(shape);
                break;
        }
    }

    /// <param name="heading">Degrees clockwise from the world's z axis.</param>
    public void pointArrows(float heading) => setSkillDir(heading + 90);

    /// <param name="heading">The direction of the sector's middle, in degrees clockwise from the world's z axis.</param>
    public void pointSector(float heading, float sectorAngle)
    {
        setSkillDir(heading + 180 + sectorAngle / 2);
        setSelectTargetDir(heading, sectorAngle);
    }

    /// <param name="thousandths">The offset from the hero to the circle, in thousandths of a world unit.</param>
    public void setOffset(Vector3 thousandths)
    {
        offset = thousandths * 0.001f;
        m_spriteRoot.WorldPosition = m_rangeSpr.Node.WorldPosition + offset;
    }

    /// <summary>Puts the selection marker on a unit; null hides it.</summary>
    public void showTarget(BattleUnit? target)
    {
        if (target != null)
            selectedVFX.WorldPosition = target.pgoControl?.getPosition2() ?? target.location.position.AsEngineVector3();
        selectedVFX.Active = target != null && Node.ActiveInTree;
    }

    protected override void OnCreated()
    {
        var template = Node.Need("directionRoot/spriteRoot/direction");
        m_spriteRoot = template.Parent!;
        m_dirSprs = [.. Enumerable.Range(0, MAX_ARROWS).Select(_ => template.Clone(m_spriteRoot).Need<Sprite>())];
        m_rangeSpr = Node.Need<Sprite>("rangeRoot/range");
        m_rangeSpr.Color = color;
        m_seletTargetSprite = Node.Need<Sprite>("directionRoot/selectTarget");
        m_leftBound = Node.Need<Sprite>("directionRoot/LeftBound");
        m_rightBound = Node.Need<Sprite>("directionRoot/RightBound");
        selectedVFX = ((Node)ResourceBank.getInstance().LoadResource(SELECTION_MARKER)).Clone();
        selectedVFX.Active = false;
    }

    protected override void OnDestroyed() => selectedVFX.Destroy();

    private void showFan(AimShape shape, SkillInfoEx definition, BattleUnit caster)
    {
        m_dirs.Clear();
        if (shape.bulletCount != 0)
            SpawnBulletLogic.getBulletInfo(
                (byte)shape.bulletCount, (int)shape.bulletSpread, definition, caster, VInt3.forward, m_dirs);

        // The last two bullets are the outermost ones.
        var count = Math.Clamp(m_dirs.Count, 1, MAX_ARROWS);
        var span = count > 1 ? VInt3.Angle(m_dirs[^1], m_dirs[^2]).AsFloat() : 0;
        var step = count > 1 ? span / (count - 1) : 0;
        for (var i = 0; i < count; i++)
        {
            setDirSpriteParam(m_dirSprs[i], "small_arrow", Pivots.Left, new Vector2(shape.length, shape.width));
            turn(m_dirSprs[i].Node, i * step - span / 2);
        }
    }

    private void showSector(AimShape shape)
    {
        setDirSpriteParam(m_dirSprs[0], "big_circle", Pivots.Center, new Vector2(2 * shape.length), fill: shape.width / 360f);
        m_seletTargetSprite.Width = m_leftBound.Width = m_rightBound.Width = shape.length;
        activeSelectTargetLine(true);
    }

    private void setDirSpriteParam(Sprite sprite, string name, Vector2 pivot, Vector2 size, float fill = 1)
    {
        sprite.SpriteName = name;
        sprite.Pivot = pivot;
        sprite.Size = size;
        sprite.Fill = fill;
        sprite.Color = color with { A = 1 };
        turn(sprite.Node, 0);
    }

    private void activeSelectTargetLine(bool active)
    {
        m_seletTargetSprite.Alpha = active ? SECTOR_AXIS_ALPHA : 0;
        m_leftBound.Alpha = m_rightBound.Alpha = active ? SECTOR_EDGE_ALPHA : 0;
    }

    private void setSkillDir(float angle) => turn(m_spriteRoot, -angle);

    private void setSelectTargetDir(float heading, float sectorAngle)
    {
        var middle = -(heading + 90);
        turn(m_seletTargetSprite.Node, middle);
        turn(m_leftBound.Node, middle + sectorAngle / 2);
        turn(m_rightBound.Node, middle - sectorAngle / 2);
    }

    private static void turn(Node node, float degrees) => node.LocalAngles = new Vector3(0, 0, degrees);
}
