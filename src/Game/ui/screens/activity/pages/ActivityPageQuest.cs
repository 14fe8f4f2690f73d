using Engine;
using game.ui.uidata.achievement;

namespace game.ui.uidata.activity;

/// <summary>The quests of an activity that the character has been given.</summary>
public sealed class ActivityPageQuest(Node go, ActivityUIData host) : ActivityListPage(go, host)
{
    protected override List<AchievementUIItemData> listEntries()
    {
        List<Quest> quests =
        [
            .. body.quest.questList.Select(static id => LocalPlayer.character?.quest.findQuest(id)).OfType<Quest>()
                .Where(static quest => quest.isOfType(QuestType.QT_ACTIVITY)),
        ];
        quests.Sort(Quest.compare);
        return quests.ConvertAll(static quest => new AchievementUIItemData().init(quest));
    }

    protected override void claim(uint entryID) => AchievementCommand.onTakeQuestReward(entryID);
}
