using brav.vrk.account;
using brav.vrk.account.e;
using brav.vrk.battle.logic.room;
using brav.vrk.battle.logic.room.e;
using Engine.Widgets;

namespace game.ui.uidata.raid.hunter;

/// <summary>The hunts, whose floors and bonuses change every day. They are fought in rooms of up to three.</summary>
public sealed class HunterUIData() : RaidLobbyScreen(DIFFICULTY_TYPE.DT_HUNT)
{
    private HunterDetail m_detail;
    private Label m_rewardTimes;

    protected override BaseRaidDetail detail => m_detail;

    protected override void Initialize()
    {
        base.Initialize();
        m_detail = new HunterDetail(Node.Need("Mission/Detail"));
        m_rewardTimes = Node.Need<Label>("Mission/Title/RewardTimes");
        registerEvent<CheckDailyRecordEvent>(_ => onNewDay());
    }

    protected override RaidDetailData[] getRaids() => rooms.getHunters();

    protected override void enterLobby(bool isFirst)
    {
        base.enterLobby(isFirst);
        setupRewardTimes();
    }

    protected override void updateRoomInfo()
    {
        base.updateRoomInfo();
        updateGuildRewardInfo();
    }

    protected override void toastSearchFailure(int code)
    {
        var text = code switch
        {
            NO_SUCH_ROOM => RoomStringTable.RoomEmpty,
            WRONG_PASSWORD => RoomStringTable.RoomPasswordError,
            SearchRoomEvent.NOT_OPEN => RoomStringTable.HuntIsOff,
            _ => RoomStringTable.RoomInfoError,
        };
        Toast.middle(text, code == SearchRoomEvent.NOT_OPEN ? ToastLength.Long : ToastLength.Short);
    }

    /// <summary>Lists the new day's hunts. A room keeps showing its own.</summary>
    private void onNewDay()
    {
        if (rooms.hasRoom())
            setupRewardTimes();
        else
            enterLobby(isFirst: false);
    }

    private void updateGuildRewardInfo()
    {
        if (LocalPlayer.account?.guildControl is { } guild && guild.checkHaveMyGuild())
            m_detail.setGuildRewardHighLight(rooms.isSameGuild() && !guild.isNewcomer());
    }

    private void setupRewardTimes()
    {
        var left = Math.Max(0, HuntingControl.MAX_REWARD_TIMES - LocalPlayer.account!.dailyRecordControl.getPassHuntingTimes());
        m_rewardTimes.Text = $"{StringTable.getText("今日活动奖励次数")} ({left}/{HuntingControl.MAX_REWARD_TIMES})";
    }
}
