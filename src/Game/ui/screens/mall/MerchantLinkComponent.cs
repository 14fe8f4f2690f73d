/*
 * Lists the rows of the merchant link table as shortcuts and sends a merchant's dialogue operation
 * when one is tapped. show works out for each row why it can't be used, if so, and hands the
 * result to the recycled items, which draw locked rows in grey. follow either shows that reason or
 * sends the operation. The reasons are found only in show, so a change in the camp appears when
 * the tab is shown again.
 */
using Engine;
using Engine.Graphics;
using Engine.Widgets;
using game.ui.common;
using game.ui.uidata.dialogue;
using game.ui.uidata.etc;

namespace game.ui.uidata.mall;

/// <summary>Shortcuts that run a merchant's dialogue operation without walking to the merchant.</summary>
internal sealed class MerchantLinkComponent
{
    private readonly Node m_go;
    private readonly RecycledGrid<NPCLinkData> m_links;

    public MerchantLinkComponent(Node go)
    {
        m_go = go;
        m_links = new(go.Need<VRKUIWrapScrollList>(), static cell => new NPCLinkItem(cell).setData);
    }

    public void show()
    {
        m_go.Active = true;
        var links = MerchantLinkInfoReader.getInstance().getAllItem().Values
            .Select(static info => new NPCLinkData(info, findLockReason(info)));
        // False sorts before true and the sort is stable, so usable links come first and each
        // group keeps the table's order: locked A, B, locked C, D becomes B, D, A, C.
        m_links.setData([.. links.OrderBy(static link => link.errorMsg != null)]);
    }

    public void hide() => m_go.Active = false;

    /// <summary>
    /// The merchant's presence is checked first, so an absent merchant is reported as absent even
    /// if its operation is locked too. Null means that the link can be used.
    /// </summary>
    private static LangText? findLockReason(MerchantLinkInfo link)
    {
        if (LocalPlayer.hero is not { } hero || !isOnFloor(hero.getBattle(), link.unitID))
            return ShopStringTable.NPCLOSS;
        return hero.dialogueControl.findOperationIndex(link.operationID) < 0 ? ShopStringTable.NPCLOCK : null;
    }

    /// <summary>
    /// A dead unit, or one of another type under the same ID, counts as absent.
    /// </summary>
    private static bool isOnFloor(Battle battle, uint unitID) =>
        battle.unitPool.getUnit(unitID) is { } unit
        && (UNIT_TYPE)unit.type is (UNIT_TYPE.HT_CONSTRUCT or UNIT_TYPE.HT_EVENT or UNIT_TYPE.HT_NPC)
        && !unit.isDead();

    private static void follow(NPCLinkData link)
    {
        if (link.errorMsg != null)
        {
            Toast.middle(link.errorMsg);
            return;
        }
        // Looked up again, because the operation may have gone since the list was drawn; the tap
        // then does nothing.
        if (LocalPlayer.hero is not { } hero || hero.dialogueControl.findOperation(link.info.operationID) is not { } operation)
            return;
        var receiver = hero.getBattle().unitPool.getUnit(link.info.unitID)?.handle ?? Handle.INVALID;
        DialogueFuncUtils.sendDialogueOperation(hero.getBattle(), hero.handle, receiver, operation);
    }

    /// <param name="errorMsg">Why the shortcut can't be used; null if it can.</param>
    private sealed record NPCLinkData(MerchantLinkInfo info, LangText? errorMsg);

    private sealed class NPCLinkItem(Node go)
    {
        private readonly Label m_nameLabel = go.Need<Label>("Name");
        private readonly Label m_descLabel = go.Need<Label>("Desc");
        private readonly Sprite m_pictureSp = go.Need<Sprite>("Picture");
        private readonly Node m_Lock = go.Need("Lock");

        /// <summary>
        /// The colours are taken once, before setData first changes them. Without them a recycled
        /// item that was grey could not get its red back for a usable link.
        /// </summary>
        private readonly (Sprite sprite, Color active)[] m_tinted =
            [withColor(go.Need<Sprite>()), withColor(go.Need<Sprite>("Frame")), withColor(go.Need<Sprite>("Picture"))];

        /// <param name="link">Null hides the item.</param>
        public void setData(NPCLinkData? link)
        {
            go.Active = link != null;
            if (link == null)
                return;
            m_nameLabel.Text = link.info.name;
            m_descLabel.Text = link.info.desc;
            m_pictureSp.SpriteName = link.info.picture;
            m_Lock.Active = link.errorMsg != null;
            // A sprite whose colour has no red is drawn in grey.
            foreach (var (sprite, active) in m_tinted)
                sprite.Color = m_Lock.Active ? active with { R = 0 } : active;
            go.OnClick("", () => follow(link));
        }

        private static (Sprite, Color) withColor(Sprite sprite) => (sprite, sprite.Color);
    }
}
