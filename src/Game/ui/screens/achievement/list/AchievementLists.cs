using brav.vrk.account;
using State = game.ui.uidata.achievement.AchievementUIItemData.State;
using Tab = game.ui.uidata.achievement.AchievementUIData.Tab;

namespace game.ui.uidata.achievement;

/// <summary>Sorts the character's quests and achievements into one list for each tab.</summary>
public sealed class AchievementLists
{
    private readonly List<AchievementUIItemData> m_entries = [];

    /// <summary>Whether the player is in a guild and no longer a newcomer there.</summary>
    public static bool canDoGuildQuests() =>
        LocalPlayer.account?.guildControl is { } guild && guild.checkHaveMyGuild() && !guild.isNewcomer();

    /// <summary>Whether a tab that the player can open lists the quest.</summary>
    public static bool isListed(Quest quest) =>
        quest.getInfo() is { isShow: not 0, type: (byte)QuestType.QT_DAILY or (byte)QuestType.QT_WEEKLY } info
        && (info.isGuild != 1 || canDoGuildQuests());

    /// <inheritdoc cref="isListed(Quest)"/>
    public static bool isListed(Achievement achievement) =>
        achievement.getInfo() is { isShow: not 0 } info && AchievementUIItemData.getTag(info) switch
        {
            Tab.Season => false,
            Tab.Guild => LocalPlayer.account?.guildControl.checkHaveMyGuild() == true,
            _ => true,
        };

    /// <summary>Rebuilds all lists.</summary>
    public void init()
    {
        m_entries.Clear();
        if (LocalPlayer.character is not { } character)
            return;
        prepareAchievementData(character);
        prepareQuestData(character);
        m_entries.Sort(AchievementDataSorter.Sort);
    }

    public List<AchievementUIItemData> getAchievementUIItemList(Tab tab) => m_entries.FindAll(entry => entry.getTag() == tab);

    public int getCount(Tab tab) => m_entries.Count(entry => entry.getTag() == tab);

    public int getFinishedCount(Tab tab) => count(tab, State.Finish);

    public bool hasWaitClaimedItem(Tab tab) => count(tab, State.WaitClaim) > 0;

    private int count(Tab tab, State state) => m_entries.Count(entry => entry.getTag() == tab && entry.getState() == state);

    private void prepareAchievementData(Character character)
    {
        foreach (Achievement achievement in character.achievement.getActiveAchievements().Where(isListed))
            m_entries.Add(new AchievementUIItemData().init(achievement));
        foreach (uint id in character.achievement.getFinishedAchievements())
            m_entries.Add(new AchievementUIItemData().initByAchievementID(id));
    }

    /// <summary>The quests of one group are a chain, which shows its first unclaimed quest, or else its last one.</summary>
    private void prepareQuestData(Character character)
    {
        var listed = character.quest.getQuests().Where(isListed).OrderBy(quest => quest.id);
        foreach (var chain in listed.GroupBy(quest => quest.getInfo()!.group))
        {
            IEnumerable<Quest> shown = chain.Key == 0
                ? chain
                : [chain.FirstOrDefault(quest => quest.isTakeReward == 0) ?? chain.Last()];
            m_entries.AddRange(shown.Select(quest => new AchievementUIItemData().init(quest)));
        }
    }
}
