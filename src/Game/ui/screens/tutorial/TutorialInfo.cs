using System.Numerics;
using Engine;
using Engine.Widgets;
using game.ui.common;
using static game.ui.uidata.tutorial.TutorialUIData;

namespace game.ui.uidata.tutorial;

/// <summary>
/// The guided steps that belong to one tutorial flag. The owning screen calls <see cref="doStep"/> whenever the player
/// may have completed a step.
/// </summary>
/// <param name="type">Lets the owner group its sequences.</param>
/// <param name="after">The flag without which there is nothing to teach yet, if any.</param>
public sealed class TutorialInfo(byte type, TUTORIAL_FLAG flag, TUTORIAL_FLAG? after = null)
{
    private const int NOT_STARTED = -1;

    private readonly List<TutorialData> m_datas = [];

    /// <summary>The step that was shown last.</summary>
    private TutorialData? m_data;

    private int m_currIndex = NOT_STARTED;

    /// <summary>While set, every step counts as done.</summary>
    public bool isFinish;

    /// <param name="checkFlagFinished">The step lasts until the hero has the flag, not just until the next <see cref="doStep"/>.</param>
    private sealed record TutorialData(TutorialUIDataParams param, bool checkFlagFinished);

    public byte getType() => type;

    public TUTORIAL_FLAG getFlag() => flag;

    /// <summary>Inserts a first step, such as a click on a tab, that <see cref="startTutorial"/> can skip.</summary>
    public void addBeginningClick(Node clickGo)
    {
        var param = new TutorialUIDataParams();
        param.setClick(clickGo);
        m_datas.Insert(0, new TutorialData(param, checkFlagFinished: false));
    }

    public void addClick(bool checkFlagFinished, Node clickGo, Func<bool>? checkCondition = null) =>
        add(checkFlagFinished, checkCondition).setClick(clickGo);

    /// <summary>Adds a click on the first of the nodes that is active.</summary>
    public void addClickEach(bool checkFlagFinished, IEnumerable<Node> clickGos, Func<bool>? checkCondition = null) =>
        add(checkFlagFinished, checkCondition).setClick(clickGos);

    public void addDrag(
        bool checkFlagFinished, Node clickGo, Sprite dragIcon, Vector3 dragIconScale, Widget dropWidget, Sprite? dropIcon,
        Func<bool>? checkCondition = null) =>
        add(checkFlagFinished, checkCondition).setDrag(clickGo, dragIcon, dragIconScale, dropWidget, dropIcon);

    public void addUseSkillSlot(bool checkFlagFinished, Node clickGo, Widget dropWidget, Func<bool>? checkCondition = null) =>
        add(checkFlagFinished, checkCondition).setStickDrag(clickGo, dropWidget);

    /// <summary>Has every step wait for the same condition.</summary>
    public void setCondition(Func<bool> condition) => m_datas.ForEach(data => data.param.setCondition(condition));

    public void startTutorial(bool skipBeginning)
    {
        m_currIndex = skipBeginning ? 1 : 0;
        m_data = null;
    }

    public void forgetAttempts() => m_datas.ForEach(static data => data.param.forgetAttempts());

    public void finishTutorial() => m_currIndex = m_datas.Count;

    /// <summary>Starts at the first step, or ends at once if the hero has the flag.</summary>
    public void initIndex(BattleUnit? hero)
    {
        if (isFlagFinished(hero))
            finishTutorial();
        else
            startTutorial(skipBeginning: false);
    }

    public bool hasNextTutorial(BattleUnit? hero)
    {
        if (m_currIndex == NOT_STARTED)
            initIndex(hero);
        return m_currIndex < m_datas.Count;
    }

    public bool isDue(BattleUnit hero) => !isFlagFinished(hero) && (after is not { } earlier || hero.asHero().tutorialControl.hasFlag(earlier));

    public bool isFlagFinished(BattleUnit? hero) => hero != null && hero.asHero().tutorialControl.hasFlag(flag);

    public bool isCurrentFinished(BattleUnit? hero) =>
        isFinish || (m_data != null && (!m_data.checkFlagFinished || isFlagFinished(hero)));

    /// <summary>Whether the following step, if there is one, can be shown.</summary>
    public bool tryShowNext() => m_currIndex + 1 >= m_datas.Count || m_datas[m_currIndex + 1].param.checkActive();

    /// <summary>Moves on by at most one step and shows the current one. Returns false when the sequence is over.</summary>
    public bool doStep(BattleUnit? hero)
    {
        if (!hasNextTutorial(hero))
            return false;
        if (isCurrentFinished(hero) && tryShowNext())
            m_currIndex++;
        if (m_currIndex >= m_datas.Count)
            return false;

        m_data = m_datas[m_currIndex];
        UITutorial.show(m_data.param);
        return true;
    }

    private TutorialUIDataParams add(bool checkFlagFinished, Func<bool>? checkCondition)
    {
        var param = new TutorialUIDataParams();
        param.setCondition(checkCondition);
        m_datas.Add(new TutorialData(param, checkFlagFinished));
        return param;
    }
}
