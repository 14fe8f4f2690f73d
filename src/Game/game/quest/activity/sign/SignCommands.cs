using game.ui.uidata.activity;
using game.ui.uidata.activity.e;

namespace brav.vrk.battle.logic.net.command;

/// <summary>Loads the progress of sign-in activities, and announces those with one kind of condition.</summary>
public abstract class LoadSignDataCommand(List<uint> activityIDList, SIGN_COND_TYPE announced) : SessionCommand
{
    public override void start()
    {
        session.sendGetSignData(activityIDList);
        onAnswer<P_SC_GetSignData_Ack>(ack =>
        {
            if (ack.code == 0)
                store(ack.dataList);
            else
                toast($"{StringTable.getText("获取签到数据失败! errocode ")}{ack.code}");
            finish(true);
        });
    }

    protected abstract void announce(uint activityID);

    private void store(List<SignData> progress)
    {
        if (account == null)
            return;
        account.activityControl.updateSignData(progress);
        foreach (var sign in progress)
            if (ActivityInfoReader.getInstance().getItem(sign.activityID)?.body.sign?.condition.type == (byte)announced)
                announce(sign.activityID);
    }
}

/// <summary>Makes the camp offer the free sign-ins.</summary>
public sealed class GetSignDataCommand(List<uint> activityIDList) : LoadSignDataCommand(activityIDList, SIGN_COND_TYPE.SCT_NONE_COND)
{
    protected override void announce(uint activityID) => EventModule.raise<OpenSignEvent>();
}

/// <summary>Opens a screen for each paid sign-in.</summary>
public sealed class GetSpecialSignDataCommand(List<uint> activityIDList, string uiname)
    : LoadSignDataCommand(activityIDList, SIGN_COND_TYPE.SCT_SHOP_BUY)
{
    private readonly UIBaseData? m_askedOn = UIModule.getInstance().getTop();

    protected override void announce(uint activityID) =>
        UIModule.getInstance().openLate(uiname, m_askedOn, new LoginRewardUIData.Param(activityID));
}

public sealed class SignInCommand(uint activityID, uint day) : AnnouncedRewardsCommand
{
    protected override void excute() => session.sendSignInReq(activityID, day);

    protected override void registerCommand()
    {
        onAnswer<P_SC_Sign_Ack>(ack =>
        {
            // The item notices tell the version; here it may be missing.
            if (ack.code == 0)
                expect(ack.itemCount);
            else
                onFailed(ack.code);
        });
        onAnswer<P_SC_SignReward_Ntf>(notice => receive(notice.itemList));
    }

    protected override void onSuccessImp()
    {
        items.queueRewardPopup(m_rewards, ActivityStringTable.GetReward);
        account?.activityControl.AddSignDay(activityID, day);
        EventModule.raise<FinishTakeSignRewardEvent>(e => e.activityID = activityID);
    }

    protected override void onFailedImp(int code) => toast($"{StringTable.getText("签到失败! errocode ")}{code}");
}
