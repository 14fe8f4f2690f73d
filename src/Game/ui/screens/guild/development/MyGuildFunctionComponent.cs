using brav.vrk.guild;
using brav.vrk.guild.command;
using Engine;
using Engine.Widgets;
using game.ui.common;
using static game.ui.uidata.guild.GuildStringTable;

namespace game.ui.uidata.guild;

/// <summary>The page of the guild's level and its four buildings, which the president upgrades here.</summary>
public sealed class MyGuildFunctionComponent : GuildPage
{
    private const int GUILD_ENTRY = 0;

    private static readonly LangText[] ENTRY_NAMES =
        [GuildLevel, GuildSmith, GuildBusinessman, GuildHunt, GuildStringTable.GuildSkill];

    private readonly Component m_taskInvoker;
    private readonly Node[] m_tabs;
    private readonly Sprite m_guildIcon;
    private readonly Label m_guildLevel;
    private readonly Label m_titleName_lbl;
    private readonly Label m_level_lbl;
    private readonly Label m_explain_lbl;
    private readonly NeedRow m_needMoney;
    private readonly NeedRow m_needExp;
    private readonly NeedRow m_needTime;
    private readonly Button m_levelUp_btn;
    private readonly VrkHelpBox m_help;

    private TaskRun? caculateDevelopmentTimeCo;

    /// <summary>The guild's level, or a building's type plus 1.</summary>
    private int m_selectedIndex;

    public MyGuildFunctionComponent(Component taskInvoker, Node root, Action<bool> setLock) : base(root, setLock)
    {
        m_taskInvoker = taskInvoker;
        m_tabs = [.. root.Need("Entries").Children];
        foreach (var (index, tab) in m_tabs.Index())
            tab.OnClick("", () => clickTab(index));
        m_guildIcon = root.Need<Sprite>("Guild/Icon");
        m_guildLevel = root.Need<Label>("Guild/Title");
        m_titleName_lbl = root.Need<Label>("Panel/Title");
        m_level_lbl = root.Need<Label>("Panel/Level");
        m_explain_lbl = root.Need<Label>("Panel/Explanation");
        m_needMoney = new(root.Need("Panel/Funds"));
        m_needExp = new(root.Need("Panel/Contribution"));
        m_needTime = new(root.Need("Panel/Time"));
        m_levelUp_btn = root.onOffer("Panel/LevelUp", () => (m_selectedIndex, m_level_lbl.Text), onClickLevelUp).Need<Button>();
        m_help = new(root.Need("HelpBox"));
        root.OnClick("Help", m_help.toggle);
    }

    private static GuildInfo? guildLevelInfo => GuildInfoReader.getInstance().getItem(mainInfo.data.level);

    public override void show()
    {
        m_help.setActive(false);
        clickTab(GUILD_ENTRY);
    }

    public void updateUI()
    {
        caculateDevelopmentTimeCo?.Stop();
        if (!isShown)
            return;
        m_guildIcon.showEmblem(mainInfo.data.icon);
        m_guildLevel.Text = GuildTexts.titleOf(mainInfo.data);
        updateLeftTabs();

        m_titleName_lbl.Text = GUILD_FUNCTION_TITLE_NAME[m_selectedIndex];
        m_needExp.setActive(m_selectedIndex == GUILD_ENTRY);
        m_needTime.setActive(m_selectedIndex != GUILD_ENTRY);
        if (m_selectedIndex == GUILD_ENTRY)
            showGuildLevel();
        else
            showDevelopment(typeOf(m_selectedIndex));
    }

    private static DEVELOPMENT_TYPE typeOf(int entry) => (DEVELOPMENT_TYPE)(entry - 1);

    /// <summary>Returns null for a building that was never upgraded.</summary>
    private static int? levelOf(int entry)
    {
        if (entry == GUILD_ENTRY)
            return mainInfo.data.level;
        var development = guild.getDevelopment(typeOf(entry));
        return development is { upgradeTime: not 0 } ? guild.getDevelopmentLevel(development) : null;
    }

    private void clickTab(int index)
    {
        m_selectedIndex = index;
        updateUI();
    }

    private void updateLeftTabs()
    {
        foreach (var (index, tab) in m_tabs.Index())
        {
            tab.Need<Label>("Label").Text = levelOf(index) is { } level
                ? $"{ENTRY_NAMES[index]} LV{level}"
                : $"{ENTRY_NAMES[index]}";
            tab.Need("Selected").Active = index == m_selectedIndex;
        }
    }

    private void showGuildLevel()
    {
        if (guildLevelInfo is not { } info)
            return;
        var isMax = mainInfo.data.level >= GuildInfoReader.getInstance().getMaxLevel();
        m_needExp.showAmount(mainInfo.data.contribution, info.needContribution, isMax);
        showLevel(mainInfo.data.level, info.explain, info.needGcash, isMax, isUpgrading: false);
    }

    private void showDevelopment(DEVELOPMENT_TYPE type)
    {
        var development = guild.getDevelopment(type);
        var max = DevelopmentLevel.getMaxLevel(type);
        var level = guild.getDevelopmentLevel(development);
        if (DevelopmentLevel.find(type, level) is not { } info)
            return;
        var isUpgrading = time.now() < development.upgradeTime;
        showLevel(level, info.explain, info.checkItem.costGcash, isMax: level == max, isUpgrading);
        if (isUpgrading)
            caculateDevelopmentTimeCo = m_taskInvoker.Run(caculateTime(development.upgradeTime, info.upgradeTime));
        else
            m_needTime.show(1, level == max ? LevelFull : LevelUpFinished);
    }

    private void showLevel(int level, LangText explanation, int price, bool isMax, bool isUpgrading)
    {
        m_level_lbl.Text = $"LV{level}";
        m_explain_lbl.Text = explanation;
        m_needMoney.showAmount(mainInfo.gcash, price, isMax);
        m_levelUp_btn.setUsable(!isUpgrading && !isMax && mainInfo.gcash >= price && guild.isPresident());
        m_levelUp_btn.Node.Need<Label>("Label").Text = isMax ? LevelFull : LevelUp;
    }

    private IEnumerator<Wait> caculateTime(int end, int duration)
    {
        for (var remaining = end - time.now(); remaining > 0; remaining = end - time.now())
        {
            m_needTime.show(1 - (float)remaining / Math.Max(1, duration), $"{LevelUpLast}{time.getTimeStr((uint)remaining)}");
            yield return Wait.Seconds(1);
        }
        caculateDevelopmentTimeCo = null;
        updateUI();
    }

    private void onClickLevelUp()
    {
        if (m_selectedIndex == GUILD_ENTRY)
            raiseGuildLevel();
        else
            upgrade(typeOf(m_selectedIndex));
    }

    private void raiseGuildLevel()
    {
        if (guildLevelInfo is not { } info)
            return;
        if (mainInfo.data.contribution < info.needContribution)
            Toast.middle(ContributionLimit);
        else if (!CommandModule.getInstance().hasCommand<GuildLevelUpCommand>())
            Requests.send(new GuildLevelUpCommand());
    }

    private void upgrade(DEVELOPMENT_TYPE type)
    {
        if (DevelopmentLevel.find(type, guild.getDevelopment(type).level) is not { } info)
            return;
        if (mainInfo.data.level < info.checkItem.guildLevel)
            Toast.middle(GuildLevelLimit);
        else if (!CommandModule.getInstance().hasCommand<GuildDevelopment>(waiting => waiting.isAbout(type)))
            Requests.send(new GuildDevelopment((byte)type));
    }

    /// <summary>A bar for one thing that the next level needs.</summary>
    private sealed class NeedRow(Node row)
    {
        private readonly Slider m_bar = row.Need<Slider>("Bar/Fill");
        private readonly Label m_label = row.Need<Label>("Value");

        public void setActive(bool active) => row.Active = active;

        public void show(float share, string? text)
        {
            m_bar.Value = share;
            m_label.Text = text ?? "";
        }

        public void showAmount(int owned, int needed, bool isMax) =>
            show(isMax || needed == 0 ? 1 : (float)owned / needed, isMax ? LevelFull.getText() : $"{owned}/{needed}");
    }
}
