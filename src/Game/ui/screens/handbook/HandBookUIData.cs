using brav.audio;
using brav.vrk.battle.logic.player.e;
using brav.vrk.handbook;
using brav.vrk.handbook.command;
using brav.vrk.handbook.e;
using Engine;
using Engine.Widgets;
using game.ui.uidata.bag;
using game.ui.uidata.tutorial;

namespace game.ui.uidata.handbook;

/// <summary>The collection of equipment and fashions, where the player unlocks what the hero owns.</summary>
public sealed partial class HandBookUIData : UIBaseData
{
    private readonly RequestLock m_request = new();
    private HandBookEntries m_entries;
    private HandBookLevelPanel m_levelPanel;
    private HandBookPreview m_preview;
    private LessonPlan m_lessons;
    private Node m_talentButton;
    private Node m_tipAnchor;
    private Node m_unlockEffect;
    private Node m_bgEffect;

    /// <summary>The entry whose unlock was asked for last.</summary>
    private ItemData? m_unlocking;

    private bool m_isBarGrowing;

    protected override void Initialize()
    {
        m_entries = new HandBookEntries(Node.Need("Entries"), onShowRewardNameInfo, onClickUnlock);
        m_levelPanel = new HandBookLevelPanel(Node.Need("Level"));
        m_preview = new HandBookPreview(Node.Need("3d"), Node.Need("dragArea"));
        m_tipAnchor = Node.Need("TipPos");
        m_unlockEffect = Node.Need("UnlockEffect");
        m_bgEffect = Node.Need("BgEffect");
        m_talentButton = Node.OnClick("Talent", static () => UIModule.getInstance().openOverlay(UIPaths.TALENT));
        Node.OnClick("Close_Button", closeSelf);
        takeEvent<FinishUnlockEvent>(onUnlockFinish);
        takeEvent<HandBookDataChangeEvent>(onHandBookDataChange);
        registerEvent<TutorialChangeEvent>(e => m_lessons.onTutorialChangeEvent(e));
    }

    protected override void InitTutorial()
    {
        var toTalents = new TutorialInfo(0, TUTORIAL_FLAG.TF_TALENT_ADD_POINT);
        Widget button = m_talentButton.Need<Widget>();
        toTalents.addClick(checkFlagFinished: false, m_talentButton, () => BagUIUtils.checkWidget(button));
        m_lessons = new LessonPlan((toTalents, static () => LocalPlayer.character!.talentControl.hasSpentCommonPoint()));
    }

    protected override void ShowImp()
    {
        m_request.release();
        m_unlocking = null;
        m_isBarGrowing = false;
        m_preview.reset(LocalPlayer.hero);
        m_entries.setData(keepsPosition: isHidden);
        m_levelPanel.loadHandBookExp(LocalPlayer.account?.handbookControl.getCurExp() ?? 0);
        m_talentButton.Active = LocalPlayer.hasFlag(TUTORIAL_FLAG.TF_TALENT_DIALOGUE);
        m_lessons.setTutorialDirty();
        m_lessons.start(this);
    }

    protected override void HideImp()
    {
        base.HideImp();
        m_lessons.stop();
    }

    /// <summary>Returns where the hero keeps a copy of an entry's item. A fashion needs none.</summary>
    private static (BAG_TYPE place, int bagIndex, int pos)? findCopy(BattleUnit hero, HandBookInfo entry)
    {
        if (!entry.isItem())
            return (BAG_TYPE.BT_BAG, -1, -1);
        uint itemID = entry.getItemID();
        if (hero.equip.findItemByItemID(itemID) is { } worn)
            return (BAG_TYPE.BT_EQUIP, worn.bagIndex, worn.pos);
        if (hero.asHero().bag.findItem(out int bagIndex, out int pos, itemID) == BagControl.UseItemErrorCode.IsReady)
            return (BAG_TYPE.BT_BAG, bagIndex, pos);
        return LocalPlayer.account?.warehouseControl.findItemPosByID(itemID, out bagIndex, out pos) == true
            ? (BAG_TYPE.BT_WAREHOUSE, bagIndex, pos)
            : null;
    }

    private void onShowRewardNameInfo(ItemData entry)
    {
        BagUIUtils.showTip(Tip.HandBook, entry, m_tipAnchor.WorldPosition);
        if (entry.state != ItemState.LIMIT)
            m_preview.tryOn(entry.handbookInfo);
    }

    private void onClickUnlock(ItemData entry)
    {
        if (m_request.isHeld || m_isBarGrowing)
            return;
        if (LocalPlayer.hero is not { } hero || findCopy(hero, entry.handbookInfo) is not var (place, bagIndex, pos))
            return;
        m_unlocking = entry;
        uint id = entry.handbookInfo.id;
        m_request.send(new UnlockHandBookCommand(HandBookControl.getWordIndex(id), id, (byte)place, bagIndex, pos));
    }

    private void onHandBookDataChange(HandBookDataChangeEvent e)
    {
        m_isBarGrowing = true;
        Run(m_levelPanel.growTo(e.exp, () => m_isBarGrowing = false));
    }

    private void onUnlockFinish(FinishUnlockEvent e)
    {
        m_request.release();
        if (e.code != 0)
            Toast.low(HandBookStringTable.UnlockFail);
        else if (m_unlocking != null)
            showUnlocked(m_unlocking);
        else
            m_entries.setData(keepsPosition: true); // the request is from before the screen was opened again
    }

    private void showUnlocked(ItemData entry)
    {
        entry.state = ItemState.UNLOCK;
        if (m_entries.refresh(entry) is { } cell)
        {
            m_unlockEffect.WorldPosition = cell.WorldPosition;
            UIParticle.playParticle(m_unlockEffect, UIParticle.Type.ACTIVE);
        }

        UIParticle.playParticle(m_bgEffect, UIParticle.Type.ACTIVE);
        UISfxModule.getInstance().playByName("achievementLevelUp");
        m_levelPanel.hidePopup();
    }
}
