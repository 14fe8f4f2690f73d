/*
 * Shows what is needed to open a talent tree: its name, the number of entries required, and a line
 * for each entry with its state and progress. The state comes from the account's handbook and the
 * progress from the character's prayer counts, so without either of them only the name is set.
 */
using brav.vrk.talent;
using Engine;
using Engine.Widgets;
using game.ui.uidata.talent;

namespace game.ui.uidata.bag;

/// <summary>A locked talent tree and the handbook entries that unlock it.</summary>
public sealed class TalentTreeTips(Node go) : BaseTips<TalentUIData.TalentTabData>(go)
{
    private readonly Label m_name = go.Need<Label>("Anchor/Info/name");
    private readonly Label m_desc = go.Need<Label>("Anchor/Info/desc");

    protected override void setData(TalentUIData.TalentTabData tab)
    {
        // Tabs count from 0 and tree rows from 1, so tab 0 reads row 1.
        if (TalentTreeInfoReader.getInstance().getItem(tab.index + 1) is not { } tree)
            return;
        setLine(m_name, tree.name);
        if (LocalPlayer.account is not { } account || LocalPlayer.character is not { } character)
            return;
        if (tree.needUnlockCount > 0)
            m_builder.addLine(TipsStringTable.Talent_Condition, tree.needUnlockCount);
        foreach (var itemID in tab.unlockItems)
        {
            var pattern = account.handbookControl.checkIsUnlockByItemID(itemID)
                ? TipsStringTable.Talent_Unlock
                : TipsStringTable.Talent_Lock;
            // An item without a row still gets its line, with an empty name.
            var name = ItemReader.getInstance().getItem(itemID)?.name.getText() ?? "";
            m_builder.addLine(pattern, name, character.prayControl.getCountByID(itemID), PrayControl.MAX_PRAY_CNT);
        }
        buildText(m_desc);
    }
}
