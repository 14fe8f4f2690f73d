using System.Numerics;
using brav.vrk.battle.logic.bopi.net;
using brav.vrk.battle.logic.net.command;
using brav.vrk.rank;
using game.ui.uidata.raid;

namespace brav.vrk.battle.logic;

// Words that send requests about rooms, raids, activities and rankings.
public sealed partial class Debug_Command
{
    private const byte CHALLENGE = (byte)DIFFICULTY_TYPE.DT_CHALLENGE;
    private const int FIRST_PLACE = 1;

    private void registerModeWords()
    {
        registerLocal("createRoom", onCreateRoom);
        registerLocal("joinRoom", onJoinRoom);
        registerLocal("leaveRoom", static _ => RaidCommand.onLeaveRoom());
        registerLocal("kickUser", withNumber<int>(RaidCommand.onKickUser));
        registerLocal("changePwd", onChangeRoomPwd);
        registerLocal("setState", withNumber<byte>(RaidCommand.onSetState));
        registerLocal("ready", static _ => RaidCommand.onSetState(1));
        registerLocal("quickStart", withNumber<uint>(static raidID => RaidCommand.onQuickStart(CHALLENGE, raidID, 3, new CharacterDataDetail())));
        registerLocal("startbattle", onStartBattle);
        registerLocal("showRoomInfo", static _ => debuger.log($"{character?.roomCtrl.getCurrent()}"));
        registerLocal("raidReward", onRaidReward);
        registerLocal("activity", onActivity);
        registerLocal("activityinstance", withNumber<ushort>(static id => request(new JoinActivityCommand(id))));
        registerLocal("passAIReward", onPassActivityInstanceReward);
        registerLocal("takeAIReward", onTakeActivityInstanceReward);
        registerLocal("showTip", static _ => account?.activityInstance.passActivityInstance(activityID: 1, FIRST_PLACE));
        registerLocal("letou", onLeTou);
        registerLocal("wujin", onDebugWuJin);
        registerLocal("bopi", onBoPi);
        registerLocal("rank", onDebugRank);
    }

    /// <summary>The handler of a word that takes exactly one number.</summary>
    private static DEBUG_COMMAND withNumber<T>(Action<T> use) where T : struct, IBinaryInteger<T> => line =>
    {
        if (line.tryMatch(out T number))
            use(number);
    };

    private static void requestIfAny(Command? command)
    {
        if (command != null)
            request(command);
    }

    private static void onCreateRoom(DebugLine line)
    {
        if (line.tryGet(1, out uint raidID) && line.tryGet(2, out int playerCount))
            RaidCommand.onCreateRoom(CHALLENGE, raidID, playerCount, line.count == 3 ? line[3] : "", new CharacterDataDetail());
    }

    private static void onJoinRoom(DebugLine line)
    {
        if (line.tryGet(1, out int roomID))
            RaidCommand.onSearchRoom(roomID, line.count == 2 ? line[2] : "");
    }

    private static void onChangeRoomPwd(DebugLine line)
    {
        if (line.count == 1)
            RaidCommand.onChangeRoomPwd(line[1]);
    }

    private static void onStartBattle(DebugLine line)
    {
        if (character?.roomCtrl.hasRoom() == true)
            RaidCommand.onStartBattle();
        else
            debuger.log("没有房间，无法开启战斗");
    }

    private static void onRaidReward(DebugLine line)
    {
        const int FULL_SCORE = 100;
        switch (line[1])
        {
            case "reset":
                request(new ResetInstanceRewardCommand());
                break;
            case "start" when line.tryGet(2, out uint raidID) && line.tryGet(3, out byte level):
                request(new InstanceResultCommand(raidID, level, FULL_SCORE));
                break;
            case "start":
                debuger.error("raidReward start [raidID] [level] ");
                break;
            case "take":
                request(new TakeInstanceRewardCommand());
                break;
            default:
                debuger.error("没有找到该指令");
                break;
        }
    }

    private static void onActivity(DebugLine line) => requestIfAny(line[1] switch
    {
        "update" => new LoadActivityCommand(),
        "shop" when line.tryGet(2, out ushort id) => new GetActivityShopDataCommand(id),
        "buy" when line.tryGet(2, out ushort id) && line.rest.rest.tryMatch(out uint shopID, out uint goodsID, out uint count) =>
            new BuyActivityShopCommand(id, shopID, goodsID, count),
        _ => null,
    });

    private static void onPassActivityInstanceReward(DebugLine line)
    {
        if (line.count > 0)
            request(new PassActivityInstanceCommand(line.getOr<ushort>(1, 0), FIRST_PLACE));
    }

    private static void onTakeActivityInstanceReward(DebugLine line)
    {
        if (line.count > 0)
            request(new TakeActivityInstanceRewardCommand(line.getOr<ushort>(1, 0), FIRST_PLACE));
    }

    private static void onLeTou(DebugLine line)
    {
        const int LETOU = 7;
        if (!line.tryGet(2, out ushort id))
            logLines(USAGE_RULE, "letou [0 or 1] [activityID]");
        else if (ActivityInfoReader.getInstance().getItem(id) is not { } activity)
            debuger.log("activityID error :{0}", id);
        else if (activity.type != LETOU)
            debuger.log("this activity is not letou ,activityID :{0}", id);
        else
            account?.leTouControl.initLeTouData(id);
    }

    private static void onDebugWuJin(DebugLine line)
    {
        switch (line[1])
        {
            case "ui" when UIModule.getInstance().getUIDataByName(UIPaths.ENDLESS) is { shown: true }:
                UIModule.getInstance().close(UIPaths.ENDLESS);
                break;
            case "ui":
                openScreen(UIPaths.ENDLESS);
                break;
            case "get":
                request(new GetEndlessDataCommand());
                break;
            case "enter" when line.tryGet(2, out int floor) && floor > 0:
                (GameDataCenter.getInstance().mode, GameDataCenter.getInstance().raidID) = (PlayMode.Alone, (uint)floor);
                goToFloor(CHALLENGE, floor - 1, option: 0);
                break;
            case "pass" when line.count < 4:
                debuger.error("example wujin pass 1 1 180");
                break;
            case "kr":
                request(new TakeFstKillRewardCommand(1));
                break;
            case "wr":
                request(new TakeWeekRewardCommand());
                break;
            case not ("" or "enter" or "pass"):
                debuger.error("error command args");
                break;
        }
    }

    private static void onBoPi(DebugLine line) => requestIfAny(line[1] switch
    {
        "take" => new TakeBoPiCountCommand(),
        "buy" => new BuyBoPiCountCommand(),
        "get" => new GetBoPiDataCommand(),
        _ => null,
    });

    private static void onDebugRank(DebugLine line) => requestIfAny(line[1] switch
    {
        "history" => new GetHistoryRankCommand(),
        "level" when line.tryGet(2, out int checkPoint) => new GetLevelRankCommand(checkPoint),
        "query" when line.rest.tryMatch(out uint userID, out byte charIndex) => new QueryRankUserCommand(userID, charIndex),
        _ => null,
    });
}
