using brav.vrk.battle.logic.net.command;

namespace brav.vrk.battle.logic.mail;

/// <summary>Queues the requests of the mailbox.</summary>
public static class MailCommand
{
    /// <summary>The most mails that one request may name.</summary>
    public const int MAX_MAIL_CNT = 255;

    public static void onGetMail() => CommandModule.getInstance().addCommand(new GetMailCommand());

    public static void onReadMail(string mailID) => CommandModule.getInstance().addCommand(new ReadMailCommand(mailID));

    public static void onDeleteMail(List<string> idList) => CommandModule.getInstance().addCommand(new StartDeleteMailCommand(idList));

    /// <param name="posList">The bag slots that must not receive a reward.</param>
    /// <param name="isMutipleTake">The request is one step of taking all mails.</param>
    public static void onTakeMailReward(List<string> idList, List<IllegalBagPos> posList, string rewardTitle, bool isMutipleTake) =>
        AssetsCommandModule.getInstance().addCommand(new TakeMailRewardCommand(idList, posList, rewardTitle, isMutipleTake));
}
