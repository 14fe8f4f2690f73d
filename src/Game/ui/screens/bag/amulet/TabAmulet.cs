/*
 * Runs the amulet tab: the amulet and chip slots, the link ability with its lines, and the buttons
 * for the lottery and the list of links. updateUI fills the slots first, then reads the chips back
 * from them to work out the link, and finally tints the buttons. m_linkID remembers the link of
 * the last update, so that showAbility can tell a new link from one already shown. Chip slots call
 * back into the tab to place and switch the glow they share.
 */
using System.Numerics;
using brav.vrk.amulet;
using Engine;
using Engine.Graphics;
using Engine.Widgets;
using static game.ui.uidata.bag.AmuletUIUtils;

namespace game.ui.uidata.bag;

/// <summary>The two worn amulets, their six chips, and the link that the chips' colours form.</summary>
public sealed partial class TabAmulet : UITabBase
{
    /// <summary>
    /// Stored while no link holds, so a link that breaks and forms again counts as new and plays
    /// its effect once more.
    /// </summary>
    private const int NO_LINK = -1;

    /// <summary>The first of the two chips that each short line joins. The remaining lines lead to the link's ability.</summary>
    private static readonly int[] s_lineStarts = [0, 1, 3, 4];

    public Action? showLotteryPanel;
    public Action<Item?>? onClickFunction;

    private readonly SlotItem[] m_amuletSlots;
    private readonly SlotItem[] m_chipSlots;
    private readonly LinkSkillInfoPanel m_skillInfoPanel;
    /// <summary>
    /// Keeps the colour that a sprite had at construction, since updateUI overwrites it outside the
    /// lobby and needs it again on return.
    /// </summary>
    private readonly (Sprite Sprite, Color EnableColor)[] m_buttons;
    private readonly Sprite m_linkAbility_sp;
    private readonly Node m_effect;
    private int m_linkID = NO_LINK;
    private bool m_init;

    public TabAmulet(Node go) : base(go)
    {
        m_amuletSlots = bindSlots(go.Need("bg/amulet"), BagUIData.AmuletType.Amulet);
        m_chipSlots = bindSlots(go.Need("bg/ability/chips"), BagUIData.AmuletType.Chip);
        m_skillInfoPanel = new LinkSkillInfoPanel(go.Need("Skilllist"));
        m_linkAbility_sp = go.Need<Sprite>("bg/ability/mainAbility");
        m_effect = go.Need("Particles/Effects");
        string[] buttons =
            ["buttonGrid/lottery", "buttonGrid/infor", "bg/amulet/amuletSlot1/button", "bg/amulet/amuletSlot2/button"];
        m_buttons = [.. buttons.Select(path => go.Need<Sprite>(path)).Select(sprite => (sprite, sprite.Color))];
        go.OnClick("buttonGrid/lottery", () => showLotteryPanel?.Invoke());
        go.OnClick("buttonGrid/infor", m_skillInfoPanel.show);
    }

    public void setColliderEnable(bool enable) => m_go.Need("Lock").Active = enable;

    public void setIsNew(bool isNew) => m_go.Need<Sprite>("buttonGrid/lottery/isNew").Enabled = isNew;

    public void updateUI()
    {
        if (amulets is not { } owned)
            return;
        foreach (var (index, slot) in m_amuletSlots.Index())
            slot.setData(owned.getAmuletByAmuletIndex(index));
        foreach (var (index, slot) in m_chipSlots.Index())
            slot.setData(owned.getChip(index));
        // The chips are read back from the slots, so the loops above must have run. Their order is
        // the chip index, on which s_lineStarts relies.
        updateLink([.. m_chipSlots.Select(slot => slot.getData())]);
        foreach (var (sprite, enableColor) in m_buttons)
            sprite.Color = LocalPlayer.isInLobby ? enableColor : disableColor;
    }

    protected override void openImp()
    {
        // m_init must be set after this first drawing. Set earlier, it would make showAbility take
        // a link that is already worn for a new one.
        updateUI();
        m_init = true;
    }

    protected override void closeImp() => m_skillInfoPanel.onClose();

    /// <summary>
    /// An empty slot matches nothing, not even another empty slot.
    /// </summary>
    private static bool checkSameColor(Item? a, Item? b) =>
        a != null && b != null && AmuletControl.getChipColor(a) == AmuletControl.getChipColor(b);

    /// <summary>
    /// Averages the chip levels, rounded down by integer division: levels 3, 3, 3, 3, 2 and 2 add
    /// up to 16, and 16 / 6 gives 2. No entry may be null and the array may not be empty.
    /// </summary>
    private static int getLinkLevel(Item?[] chips) => chips.Sum(chip => chip!.body.chip.level) / chips.Length;

    /// <summary>
    /// The order of the child nodes sets the slot index, which then selects the item to show and
    /// the target of a drop. Reordering the nodes would therefore move the items.
    /// </summary>
    private SlotItem[] bindSlots(Node parent, BagUIData.AmuletType type) =>
        [.. parent.Children.Select((node, index) => new SlotItem(index, node, type, this))];

    private void updateLink(Item?[] chips)
    {
        var combo = ChipComboInfoReader.getInstance().getInfoByChipItems(chips);
        m_linkAbility_sp.Node.Active = combo != null;
        m_go.Need("bg/ability/noAbility").Active = combo == null;
        foreach (var (index, line) in m_go.Need("bg/ability/lines").Children.Index())
        {
            // The starts 0, 1, 3 and 4 join chips 0-1, 1-2, 3-4 and 4-5, so chips 2 and 3 aren't
            // joined. A short line lights up when its two chips match, even if the whole set forms
            // no link; the later lines wait for the link.
            line.Active = index < s_lineStarts.Length
                ? checkSameColor(chips[s_lineStarts[index]], chips[s_lineStarts[index] + 1])
                : combo != null;
        }

        var ability = combo == null ? null : ComboAbilityInfoReader.getInstance().getItem((uint)combo.relateLinkID);
        // The average is capped at the ability's highest level: an average of 5 with a maximum of
        // 4 is shown as 4.
        if (ability != null)
            showAbility(ability, Math.Min(getLinkLevel(chips), ability.getMaxLevel()));
        // Comes after showAbility, which still needs the previous id for its comparison.
        m_linkID = ability?.id ?? NO_LINK;
    }

    private void showAbility(ComboAbilityInfo ability, int level)
    {
        var node = m_linkAbility_sp.Node;
        var detail = ability.getLinkLevelDetail(level);
        node.Need<Label>("Label").Text = BagStringTable.Amulet_LinkName.format(ability.name.getText(), level);
        node.Need<Label>("Desc/Label").Text = getAbilityText(detail);
        ItemUIUtils.setIcon(m_linkAbility_sp, detail?.icon ?? "", UIATLAS_TYPE.UIAT_OTHER);
        // No effect for a link that already holds at the first opening.
        if (m_init && m_linkID != ability.id)
            UIParticle.playParticle(node.Need("Particles"), UIParticle.Type.ACTIVE);
    }

    private void onChipHoverItem(bool isHover, int color, Vector3 position)
    {
        if (isHover)
        {
            // Lights the glow whose child index equals the colour index and turns the others off.
            // On leaving, glow and position stay as they are and the effect is just hidden.
            foreach (var (index, glow) in m_effect.Need("Active").Children.Index())
                glow.Active = index == color;
            m_effect.WorldPosition = position;
        }
        setChipEffectActive(isHover);
    }

    private void setChipEffectActive(bool active) => UIParticle.setActive(m_effect.Parent!, active);
}
