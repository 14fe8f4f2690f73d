/*
 * Plays one floating text on a node that has a child for each kind. show activates the node, picks
 * the child's handler, colours it and starts it with a callback. When the handler reports the end,
 * the callback deactivates the node and drops the handler, and isActive then tells the pool that
 * this object is free again. hide and setDepth only forward to the current handler, so they do
 * nothing before the first show or after the callback.
 */
using System.Numerics;
using brav.vrk.battle.logic.attribute.e;
using Engine;
using Engine.Graphics;
using Engine.Widgets;
using game.ui.uidata.bag;

namespace game.ui.uidata.battle;

/// <summary>A number that floats up from a unit. It has one animated text for each kind and plays one at a time.</summary>
public sealed class BattleInfoText
{
    public static readonly LangText DODGE_TEXT = StringTable.getText("闪避");
    public static readonly LangText BLOCK_TEXT = StringTable.getText("格挡");
    public static readonly LangText RESIST_TEXT = StringTable.getText("抵抗");

    /// <summary>Indexed by <see cref="BattleInfoType"/>.</summary>
    private static readonly string[] s_childNames = ["Normal", "Critical", "Dodge", "Recover_HP", "Recover_MP", "Moqi", "Gold"];

    private static readonly Color heroColor = new(1, 0, 0);
    private static readonly Color criticalColor = new Rgba(255, 225, 0);
    private static readonly Color normalColor = Color.White;
    private static readonly Color recover_HPColor = new(0, 1, 0);
    private static readonly Color recover_MPColor = new Rgba(0, 200, 255);
    private static readonly Color MoqiColor = new Rgba(160, 60, 120);

    private readonly Node m_go;
    private readonly AnimationCurveText[] detailHandlers;
    private readonly Action m_onFinished;
    private AnimationCurveText? m_handler;

    public BattleInfoText(Node go)
    {
        m_go = go;
        // Kept in a field so that each show passes the same delegate instead of allocating one.
        m_onFinished = onDamageTextTimeover;
        // The handlers keep the order of s_childNames. A new enum value needs its name at the same
        // index, or show picks the wrong child or runs past the array.
        detailHandlers = [.. s_childNames.Select(name => go.Need<AnimationCurveText>(name))];
        var coin = ItemReader.getInstance().getItem(GlobalConfigReader.getInstance().ui_gold_id);
        if (coin != null)
            go.Need<Sprite>("Gold/Text/Icon").showIcon(coin);
    }

    public bool isActive() => m_go.Active;

    public void show(Vector3 worldPosition, BattleInfoType type, ReadOnlySpan<char> text, bool isLocalHero)
    {
        m_go.Active = true;
        m_handler = detailHandlers[(int)type];
        m_handler.setColor(colorOf(type, isLocalHero));
        // A dodge ignores the caller's text and shows the localized word.
        m_handler.show(worldPosition, type == BattleInfoType.Dodge ? DODGE_TEXT.getText() : text, m_onFinished);
    }

    public void hide() => m_handler?.hide();

    public void setDepth(int depth) => m_handler?.setDepth(depth);

    /// <summary>
    /// The condition covers both kinds in the first arm. A critical hit on the local hero is
    /// therefore red, while on another unit it falls through to yellow, and a normal hit there ends
    /// at white.
    /// </summary>
    private static Color colorOf(BattleInfoType type, bool isLocalHero) => type switch
    {
        BattleInfoType.Normal or BattleInfoType.Critical when isLocalHero => heroColor,
        BattleInfoType.Critical => criticalColor,
        BattleInfoType.Dodge or BattleInfoType.Recover_MP => recover_MPColor,
        BattleInfoType.Recover_HP => recover_HPColor,
        BattleInfoType.Moqi => MoqiColor,
        BattleInfoType.GCash => BagUIUtils.getCostColor(DRAWING_FORGE_COST_TYPE.DFCT_GCASH),
        _ => normalColor,
    };

    private void onDamageTextTimeover()
    {
        m_go.Active = false;
        m_handler = null;
    }
}
