using Engine;
using Engine.Graphics;
using Engine.Widgets;
using game.ui.uidata.dialogue;
using game.ui.uidata.etc;

namespace game.ui.uidata.mall;

/// <summary>Shortcuts that run a merchant's dialogue operation without walking to the merchant.</summary>
internal sealed class MerchantLinkComponent
{
    private const int LINKS_PER_ROW = 2;

    private readonly Node m_go;
    private readonly VRKUIWrapScrollList m_wrapScrollList;
    private readonly NPCLinkItem[][] m_npcLinkList;
    private List<NPCLinkData> m_linkData = [];

    public MerchantLinkComponent(Node go)
    {
        m_go = go;
        m_wrapScrollList = go.Need<VRKUIWrapScrollList>();
        m_wrapScrollList.onWrapItemInitialize = fillRow;
        m_npcLinkList = [.. m_wrapScrollList.grid.Node.Children.Select(static row =>
            row.Children.Select(static item => new NPCLinkItem(item)).ToArray())];
    }

    public void show()
    {
        m_go.Active = true;
        m_linkData =
        [
            .. MerchantLinkInfoReader.getInstance().getAllItem().Values
                .Select(static info => new NPCLinkData(info, findLockReason(info)))
                .OrderBy(static link => link.errorMsg != null),
        ];
        m_wrapScrollList.resetSize(m_linkData.Count.dividedRoundingUp(LINKS_PER_ROW));
    }

    public void hide() => m_go.Active = false;

    private static LangText? findLockReason(MerchantLinkInfo link)
    {
        if (LocalPlayer.hero is not { } hero || !isOnFloor(hero.getBattle(), link.unitID))
            return ShopStringTable.NPCLOSS;
        return hero.dialogueControl.findOperationIndex(link.operationID) < 0 ? ShopStringTable.NPCLOCK : null;
    }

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
        if (LocalPlayer.hero is not { } hero || hero.dialogueControl.findOperation(link.info.operationID) is not { } operation)
            return;
        var receiver = hero.getBattle().unitPool.getUnit(link.info.unitID)?.handle ?? Handle.INVALID;
        DialogueFuncUtils.sendDialogueOperation(hero.getBattle(), hero.handle, receiver, operation);
    }

    private void fillRow(int wrapIndex, int realIndex)
    {
        for (var i = 0; i < LINKS_PER_ROW; i++)
            m_npcLinkList[wrapIndex][i].setData(m_linkData.ElementAtOrDefault(realIndex * LINKS_PER_ROW + i));
    }

    /// <param name="errorMsg">Why the shortcut can't be used; null if it can.</param>
    private sealed record NPCLinkData(MerchantLinkInfo info, LangText? errorMsg);

    private sealed class NPCLinkItem(Node go)
    {
        private readonly Label m_nameLabel = go.Need<Label>("Name");
        private readonly Label m_descLabel = go.Need<Label>("Desc");
        private readonly Sprite m_pictureSp = go.Need<Sprite>("Picture");
        private readonly Node m_Lock = go.Need("Lock");

        private readonly (Sprite sprite, Color active)[] m_tinted =
        [
            .. ((Sprite[])[go.Need<Sprite>(), go.Need<Sprite>("Frame"), go.Need<Sprite>("Picture")]).Select(static sprite =>
                (sprite, sprite.Color)),
        ];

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
    }
}
