/*
 * Shows what recasting the block in the slot costs and returns, and sends the request once the
 * player has agreed. The slot holds the chosen block; load fills it and updateView derives the
 * labels and the button from it. showResult passes the outcome to the slot, which takes it only
 * for the block it holds.
 */
using brav.audio;
using brav.vrk.mokuai;
using Engine;
using Engine.Graphics;
using Engine.Widgets;
using game.ui.common;
using game.ui.uidata.bag;

namespace game.ui.uidata.mokuai;

/// <summary>The recast tab: for gold a block returns to level 1 and gives back its experience.</summary>
internal sealed class MoKuaiChongzhuComponent : MokuaiPanel, IMokuaiWorkbench
{
    private readonly MokuaiSlot m_mokuaiSlot;
    private readonly Button m_commit_btn;
    private readonly Label m_cost_lbl;
    private readonly Label m_level;
    private readonly Label m_returnedExp;

    public MoKuaiChongzhuComponent(Node go) : base(go, GuideFlag.MOKUAI_GUIDE_LEVELUP)
    {
        m_mokuaiSlot = new(go, this);
        m_commit_btn = go.OnClick("Info/Castbg/ChongzhuButton", onCommit).Need<Button>();
        m_cost_lbl = go.Need<Label>("Info/Castbg/CostDetail/Num");
        m_level = go.Need<Label>("Info/Result/Level");
        m_returnedExp = go.Need<Label>("Info/Result/Exp");
    }

    public void load(MokuaiItemData data)
    {
        // The slot comes first, because updateView reads the block from it.
        m_mokuaiSlot.show(data);
        updateView();
        UISfxModule.getInstance().playByName("putGem");
    }

    public void showDefault() => m_mokuaiSlot.show(null);

    public void showResult(string uuid, MokuaiItemData? data) => m_mokuaiSlot.reloadIfHeld(uuid, data);

    public void updateView()
    {
        if (m_mokuaiSlot.data?.mokuai is not { } block || LocalPlayer.hero is not { } hero)
            return;
        // Having exactly the fee is enough: 500 gold pays a fee of 500.
        bool canPay = hero.asHero().charDetailData.gcash >= getFee(block);
        m_cost_lbl.Text = $"{getFee(block)}";
        m_cost_lbl.Color = canPay ? Color.White : BagUIUtils.LACKCOLOR;
        m_commit_btn.IsEnabled = canPay;
        m_level.showLevel(block);
        m_returnedExp.Text = $"{MokuaiStringTable.MokuaiExp} +{block.getResetExp()}";
    }

    protected override void showImp() => showDefault();

    /// <summary>
    /// The fee depends on the block's current level, and is 0 if there is no entry for that level.
    /// </summary>
    private static uint getFee(Mokuai block) => block.getLevelItemInfo()?.resetCost ?? 0;

    private void onCommit()
    {
        if (m_mokuaiSlot.data is not { mokuai: var block } data)
            return;
        // Level 1 is checked before the lock, so a locked block of level 1 gets the message about
        // its level.
        if (block.level <= 1 || block.isLock)
        {
            Toast.middle(block.level <= 1 ? MokuaiStringTable.FirstCanntChongzhu : MokuaiStringTable.MokuaiLocked);
            return;
        }

        string question = MokuaiStringTable.MokuaiChongzhuMsg.format(getFee(block), block.getResetExp());
        // The command names the block that was in the slot at the tap, even if the slot changes
        // while the question is open.
        CommitTip.confirm(question, () => Requests.send(new MokuaiChongzhuCommand(block.uuid, data.placeType)));
    }
}
