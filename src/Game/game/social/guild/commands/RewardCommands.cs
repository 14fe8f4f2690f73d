using brav.vrk.account.e;
using brav.vrk.guild.e;
using brav.vrk.item.command;

namespace brav.vrk.guild.command;

/// <summary>Claims guild rewards, queues their popup and raises <typeparamref name="TEvent"/> with the answer's code.</summary>
public abstract class GuildRewardCommand<TEvent>(LangText title) : ItemCommand where TEvent : GuildAnswerEvent, new()
{
    protected static GuildControl? guild => account?.guildControl;

    protected void onRewards(ushort code, int itemVersion, List<RewardItem> rewards)
    {
        if (code == 0)
        {
            items.serverRewardData.clear();
            items.serverRewardData.add(rewards.FindAll(isShown));
            items.queueRewardPopup(DIFFICULTY_TYPE.DT_LOBBY, title.getText() ?? "", refresh: false);
        }
        onResult(code, itemVersion);
    }

    protected virtual bool isShown(RewardItem reward) => true;

    protected override void onSuccessImp() => announce(0);

    protected override void onFailedImp(int code) => announce(code);

    private static void announce(int code) => EventModule.raise<TEvent>(e => e.errCode = (ushort)code);
}

public sealed class GuildSignCommand : GuildRewardCommand<FinishGuildSignEvent>
{
    public GuildSignCommand() : base(CommonStringTable.SignInReward) => m_checkItemVersion = false;

    protected override void excute() => session.sendGuildSign();

    protected override void registerCommand() => onAnswer<P_SC_GuildSign_Ack>(ack => onRewards(ack.code, ack.itemVersion, ack.itemList));

    /// <summary>Newcomers earn no contribution.</summary>
    protected override bool isShown(RewardItem reward) => reward.type != (byte)REWARD_ITEM_TYPE.RIT_CONTRIBUTION || guild?.isNewcomer() != true;

    // Only on success, so that quests don't count a sign-in that was refused.
    protected override void onSuccessImp()
    {
        base.onSuccessImp();
        EventModule.raise<SignEvent>(static e => e.isGuild = true);
    }
}

public sealed class TakeDonateRewardCommand(int id) : GuildRewardCommand<FinishTakeDonateRewardEvent>(CommonStringTable.DonateReward)
{
    protected override void excute() => session.sendTakeDonateReward(id);

    protected override void registerCommand() => onAnswer<P_SC_TakeDonateReward_Ack>(ack => onRewards(ack.code, ack.itemVersion, ack.itemList));

    protected override void onSuccessImp()
    {
        guild?.finishTakeDonateReward(id);
        base.onSuccessImp();
    }
}

/// <param name="type"><see cref="GUILD"/> or <see cref="PERSON"/>.</param>
public sealed class TakeGuildBattleRewardCommand(byte type)
    : GuildRewardCommand<FinishTakeGuildBattleRewardEvent>(CommonStringTable.GuildBattleReward)
{
    public const byte GUILD = 0;
    public const byte PERSON = 1;

    protected override void excute() => session.sendTakeGuildBattleReward(type);

    protected override void registerCommand() =>
        onAnswer<P_SC_TakeGuildBattleReward_Ack>(ack => onRewards(ack.code, ack.itemVersion, ack.itemList));

    protected override void onSuccessImp()
    {
        if (type == GUILD)
            guild?.guildBattleRewardTaken.AsSpan().Fill(true);
        else if (type == PERSON)
            guild?.guildBattlePersonRewardTaken.AsSpan().Fill(true);
        base.onSuccessImp();
    }
}
