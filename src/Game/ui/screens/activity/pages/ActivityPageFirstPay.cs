using System.Numerics;
using brav.vrk.item;
using brav.vrk.quest.etc;
using Engine;
using Engine.Widgets;
using game.ui.uidata.achievement;
using game.ui.uidata.bag;
using game.ui.uidata.raid;

namespace game.ui.uidata.activity;

/// <summary>
/// The first-recharge gift, which is a quest's reward. Until the quest is finished, the button leads to the recharge screen.
/// </summary>
public sealed class ActivityPageFirstPay : ActivityType
{
    private const int REWARDS_PER_PAGE = 5;

    private static readonly Vector2 TIP_OFFSET = new(0, 480);

    private readonly RewardSlotList m_reward;
    private readonly Button m_get;
    private readonly Label m_lblGet;
    private readonly Node m_getEffect_go;
    private readonly RequestLock m_request;

    public ActivityPageFirstPay(Node go, ActivityUIData host) : base(go, host)
    {
        m_reward = new RewardSlotList(go.Need("Rewards"), TIP_OFFSET);
        m_get = go.OnClick("Get", clickGetReward).Need<Button>();
        m_lblGet = go.Need<Label>("Get/Label");
        m_getEffect_go = go.Need("Get/Effect");
        m_request = new RequestLock(_ => setButtonState());
    }

    private QuestInfo gift => QuestReader.getInstance().getItem(body.quest.questList[0])!;

    private Quest? quest => LocalPlayer.character?.quest.findQuest(gift.id);

    public override void onRewardTaken(ServerRewardData rewards)
    {
        LocalPlayer.character?.item.queueRewardPopup(DIFFICULTY_TYPE.DT_LOBBY, ActivityStringTable.FirstReward!, refresh: false);
        RaidRewardUIData.open(REWARDS_PER_PAGE, isOverlay: false);
        setButtonState();
    }

    protected override void showImp()
    {
        m_reward.setData(gift.awardTables);
        setButtonState();
    }

    private void setButtonState()
    {
        var isFinished = quest?.isFinish() == true;
        var isTaken = isFinished && quest!.isTakeReward != 0;
        m_getEffect_go.Active = !isTaken;
        m_get.IsEnabled = !isTaken && !m_request.isHeld;
        if (isTaken)
            m_lblGet.Text = ActivityStringTable.AlreadyReceived;
        else
            m_lblGet.Text = isFinished ? ActivityStringTable.GetGiftBag : ActivityStringTable.AtWillRecharge;
    }

    private void clickGetReward()
    {
        BagUIUtils.hideTip();
        if (quest?.isFinish() != true)
        {
            UIModule.getInstance().openOverlay(UIPaths.RECHARGE);
        }
        else if (LocalPlayer.hero?.asHero().bag.isFull(gift.awardTables.Count) == true)
        {
            Toast.low(ActivityStringTable.BagSpaceNotEnough);
        }
        else
        {
            AchievementCommand.onTakeQuestReward(gift.id);
            m_request.hold();
        }
    }
}
