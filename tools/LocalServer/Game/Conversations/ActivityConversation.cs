using brav.core;

namespace LocalServer.Game.Conversations;

[Conversation]
public static class ActivityConversation
{
    [Pending]
    public static P_SC_LoadActivity_Ack LoadActivity(Player player, P_CS_LoadActivity_Req _) => new()
    {
        passActivityData = new(),
        activityList =
        [
            .. ActivityInfoReader.getInstance().getAllItem().Values
                .Select(row => new Activity { id = row.id, startTime = row.startTime, endTime = row.startTime + row.duration }),
        ],
    };
}
