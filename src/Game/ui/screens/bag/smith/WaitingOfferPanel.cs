using brav.vrk.item.command;
using Engine.Widgets;

namespace game.ui.uidata.bag;

/// <summary>
/// Asks again about a paid roll that the player couldn't answer, because the connection or the game broke off. It needs neither the
/// detail nor the stone that the roll was made with.
/// </summary>
internal sealed class WaitingOfferPanel
{
    private readonly BagUIData m_uiData;
    private readonly DoubleCheckPanel m_panel;
    private readonly Label m_name;
    private OfferKind m_kind;

    public WaitingOfferPanel(BagUIData uiData)
    {
        m_uiData = uiData;
        var go = uiData.Node.Need("WaitingOffer");
        m_panel = new DoubleCheckPanel(go, answer);
        m_name = go.Need<Label>("Name");
    }

    public void hide() => m_panel.setActive(false);

    /// <param name="result">The piece as the roll would make it.</param>
    public void show(OfferKind kind, Item result)
    {
        if (m_uiData.getItem(result.getUuid()) is not { } item)
            return;
        m_kind = kind;
        m_name.Text = item.getInfo().name.getText();
        m_name.Color = ItemUIUtils.getItemNameColor(item);
        var entries = describe(kind, item).Zip(describe(kind, result)).ToList();
        var changes = entries.FindAll(static entry => entry.First != entry.Second);
        if (changes.Count == 0)
            changes = entries; // The roll has brought the same again.
        m_panel.show(
            string.Join('\n', changes.Select(static entry => entry.First)), string.Join('\n', changes.Select(static entry => entry.Second)));
    }

    /// <summary>Returns a line for each entry that such a roll can replace.</summary>
    private static IEnumerable<string> describe(OfferKind kind, Item item) => kind switch
    {
        OfferKind.Attribute => item.body.equip.randomAttrList.Select(static attr => ReplaceEntry.of(attr).text),
        OfferKind.Skill => item.body.equip.skillList.Select(static skill => ReplaceEntry.of(skill).text),
        OfferKind.Curse => item.body.equip.curseEquipEntryList.Select(BagUIUtils.getEquipEntryString),
        _ when item.getAffix() is { } affix =>
            [$"{ItemUIUtils.getAffixName(affix.affixID)}\n{AffixInfo.describe(affix, item, affix.level)}"],
        _ => ["-"],
    };

    private void answer(bool isReplace)
    {
        hide();
        Requests.send(m_kind switch
        {
            OfferKind.Attribute => new ReplaceEquipAttrConfirmCommand(isReplace),
            OfferKind.Skill => new ReplaceEquipSkillConfirmCommand(isReplace),
            OfferKind.Affix => new ReplaceAffixConfirm(isReplace),
            _ => new ReplaceCurseConfirm(isReplace),
        });
    }
}
