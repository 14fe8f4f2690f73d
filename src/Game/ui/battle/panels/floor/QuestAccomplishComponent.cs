using brav.vrk.account;
using brav.vrk.achievement.etc;
using brav.vrk.quest.etc;
using Engine;
using Engine.Widgets;

namespace game.ui.common;

/// <summary>Announces completed quests and achievements, one line after another.</summary>
internal sealed class QuestAccomplishComponent(Node go)
{
    private const float PAUSE_SECONDS = 0.5f;

    private static readonly LangText FIN_QUEST_FORMAT = StringTable.getText("完成任务 : {0}");
    private static readonly LangText FIN_ACH_FORMAT = StringTable.getText("达成成就 : {0}");

    private readonly Label m_infoLabel = go.Need<Label>("info");
    private readonly Tween m_tweener = go.Need<TweenAlpha>("info");

    /// <summary>The lines and whose they are. They wait while another screen covers this one, and the player may change meanwhile.</summary>
    private readonly Queue<(string line, (Account?, int?) owner)> m_performanceQueue = [];

    private double m_nextTime;

    private static (Account?, int?) player => (LocalPlayer.account, LocalPlayer.account?.ownCharacterIndex);

    public void addQuest(uint id) => add(FIN_QUEST_FORMAT, QuestReader.getInstance().getItem(id)?.name);

    public void addAchievement(uint id) => add(FIN_ACH_FORMAT, AchievementReader.getInstance().getItem(id)?.name);

    /// <summary>Ends the current line and keeps the queued ones.</summary>
    public void reset() => m_tweener.Finish();

    public void update()
    {
        if (World.Now < m_nextTime || m_performanceQueue.Count == 0)
            return;
        var (line, owner) = m_performanceQueue.Dequeue();
        if (owner != player)
            return;
        m_infoLabel.Text = line;
        m_tweener.replay();
        m_nextTime = World.Now + m_tweener.Duration + PAUSE_SECONDS;
    }

    private void add(LangText format, LangText? name)
    {
        if (name != null)
            m_performanceQueue.Enqueue((format.format(name.getText()), player));
    }
}
