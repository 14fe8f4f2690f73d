/*
 * Draws granted and possible rewards in slots that can't be dragged. Both setData methods go
 * through showData, which stores the reward and then calls setAppearance, where SlotMarks draws
 * the frame and the count. For a granted reward, mokuai details take precedence over item info.
 * showEffect and showCount read the stored reward, so they belong after setData.
 */
using System.Numerics;
using Engine;
using Engine.Widgets;

namespace game.ui.uidata.bag;

/// <summary>A reward that was granted.</summary>
public sealed class RewardItemSlot : UISlot<UIRewardItem>
{
    private readonly SlotMarks m_marks;
    private readonly Label? m_simpleName_lbl;
    private readonly Label? m_level_lbl;

    public RewardItemSlot(int pos, Node go) : base(pos, go, UISlotType.RewardSlot)
    {
        m_marks = new SlotMarks(go);
        m_simpleName_lbl = go.Find<Label>("simpleName");
        m_level_lbl = go.Find<Label>("level");
        go.Need<Sprite>("bind").Enabled = false;
        setDraggable(false);
    }

    /// <summary>
    /// Null for other reward types, so that the lookups below fall through to the item info.
    /// </summary>
    private Mokuai? mokuai => m_data?.getType() == UIRewardType.MOKUAI ? m_data.getMokuai() : null;

    public override void setData(UIRewardItem? reward)
    {
        // Must come first, because both label updates read the m_data that it stores.
        showData(reward);
        updateSimpleName();
        updateLevel();
    }

    /// <summary>Whether the reward is rare enough to be celebrated.</summary>
    public bool checkGrand()
    {
        var config = GlobalConfigReader.getInstance();
        // An empty slot matches no type and gives false. Amulet and chip rewards must carry an
        // amulet chip, and a level equal to the configured one already counts.
        return m_data?.getType() switch
        {
            UIRewardType.AMULET => m_data.getAmuletChip()!.body.amulet.level >= config.grand_prize_amulet_level,
            UIRewardType.CHIP => m_data.getAmuletChip()!.body.chip.level >= config.grand_prize_chip_level,
            UIRewardType.ITEM => m_data.getItemInfo() is { } info && GrandPrizeInfoReader.getInstance().isGrand(info.id),
            _ => false,
        };
    }

    public void showEffect()
    {
        if (checkGrand())
            UIParticle.playParticle(m_go, UIParticle.Type.ACTIVE);
    }

    public Vector3 getLeftEdge() => m_bg.Node.ToWorld(new Vector3(m_bg.Area.Min.X, m_bg.Area.Center.Y, 0));

    public Vector3 getRightEdge() => m_bg.Node.ToWorld(new Vector3(m_bg.Area.Max.X, m_bg.Area.Center.Y, 0));

    protected override void setAppearance(UIRewardItem? reward)
    {
        base.setAppearance(reward);
        UIParticle.playParticle(m_go, UIParticle.Type.IDLE);
        // Falls back from the mokuai to the item info, and to normal quality for an empty slot.
        var quality = mokuai?.getInfo().quality ?? reward?.getItemInfo()?.quality ?? (byte)ITEM_QUALITY_TYPE.NORMAL;
        // Equipment uses the label for its flash mark, so its count isn't shown. For the rest, a
        // count of 5 is shown, while 1 becomes null and hides the label.
        if (reward?.getItem() is { } item && item.isType(ITEM_TYPE.IT_EQUIP))
            m_marks.showEquipment(item, quality);
        else
            m_marks.showPlain(quality, reward?.getCount() > 1 ? reward.getCount() : null);
    }

    protected override string? getIconName() => mokuai?.getIcon() ?? m_data?.getItemInfo()?.icon;

    protected override void setIconImp() => setIconAtlas(mokuai?.getInfo().atlasType ?? m_data?.getItemInfo()?.atlasType);

    private void updateSimpleName() => m_simpleName_lbl?.Text = AmuletUIUtils.getSimpleName(m_data?.getAmuletChip());

    /// <summary>
    /// Level 3 reads "Lv3" on an amulet and "R3" on a chip; other rewards get an empty text, which
    /// clears what the previous reward left.
    /// </summary>
    private void updateLevel() => m_level_lbl?.Text = m_data?.getType() switch
    {
        UIRewardType.AMULET => $"Lv{m_data.getAmuletChip()!.body.amulet.level}",
        UIRewardType.CHIP => $"R{m_data.getAmuletChip()!.body.chip.level}",
        _ => "",
    };
}

/// <summary>A reward that can be won.</summary>
public sealed class PreRewardItemSlot : UISlot<RewardNameInfo>
{
    private readonly SlotMarks m_marks;

    public PreRewardItemSlot(int pos, Node go) : base(pos, go, UISlotType.ItemSlot)
    {
        m_marks = new SlotMarks(go);
        go.Need<Sprite>("bind").Enabled = false;
        setDraggable(false);
    }

    public override void setData(RewardNameInfo? reward) => showData(reward);

    /// <summary>Shows the reward's count in a format such as "x{0}", even if it is 1.</summary>
    public void showCount(string format)
    {
        // Needed because setAppearance hides the label for a count of 1. The next setData applies
        // that rule again, so call this after it.
        m_marks.label.Enabled = true;
        m_marks.label.setFormat(format, m_data?.count ?? 0);
    }

    protected override void setAppearance(RewardNameInfo? reward)
    {
        const byte NORMAL = (byte)ITEM_QUALITY_TYPE.NORMAL;
        base.setAppearance(reward);
        m_marks.showPlain(reward?.quality ?? NORMAL, reward?.count > 1 ? reward.count : null);
        // Has to follow showPlain, which has just given the frame the quality colour.
        if (reward == null)
            m_marks.setFrameColor(ItemUIUtils.getItemNameColor(NORMAL));
    }

    protected override string? getIconName() => m_data?.icon;

    protected override void setIconImp() => setIconAtlas(m_data?.atlasType);
}
