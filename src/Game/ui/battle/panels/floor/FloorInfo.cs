using brav.audio;
using brav.conf;
using brav.localization;
using brav.vrk.battle.logic.floor;
using brav.vrk.battle.logic.net;
using Engine;
using Engine.Widgets;
using game.ui.uidata.bag;

namespace game.ui.common;

/// <summary>The splash that announces a floor, and the corner with its name and the state of the connection.</summary>
public sealed class FloorInfo
{
    private const byte NO_MODE = 255;

    private static readonly LangText s_floorNumber = StringTable.getText("第{0}层");

    private readonly Node m_go;
    private readonly Node m_splash_go;
    private readonly UITweenGroup[] m_splashTweens;
    private readonly Table m_splash_table;
    private readonly Label m_splash_level;
    private readonly Label m_splash_name;
    private readonly Label m_corner_mode;
    private readonly Label m_corner_level;
    private readonly Label m_corner_name;
    private readonly Label m_lblFps;
    private readonly Label m_lblPing;
    private readonly TrafficLight m_trafficLight;
    private readonly QuestAccomplishComponent m_questAccomplishComponent;
    private long m_lastCalcFrameCount; // 0 until the counting of frames has begun
    private double m_lastCalcFrameTime;
    private int m_region = -1;
    private byte m_mode = NO_MODE;
    private int m_currentLevel;
    private LangText? m_name;

    public FloorInfo(Node go)
    {
        m_go = go;
        m_splash_go = go.Need("Splash");
        m_splashTweens = [new(go.Need("Splash/Bg")), new(go.Need("Splash/Info"))];
        m_splash_table = go.Need<Table>("Splash/Info/Table");
        m_splash_level = go.Need<Label>("Splash/Info/Table/level");
        m_splash_name = go.Need<Label>("Splash/Info/Table/name");
        m_corner_mode = go.Need<Label>("Corner/gameMode");
        m_corner_level = go.Need<Label>("Corner/Info/level");
        m_corner_name = go.Need<Label>("Corner/Info/name");
        m_lblFps = go.Need<Label>("Corner/fps/value");
        m_lblPing = go.Need<Label>("Corner/ping/value");
        go.Need<Label>("Corner/version/value").Text = $"{Config.APP_VERSION}.{version.VERSION}";
        m_trafficLight = new TrafficLight(go.Need("Corner/trafficlight"));
        m_questAccomplishComponent = new QuestAccomplishComponent(go.Need("Corner/Achievement"));
    }

    public void setActive(bool active) => m_go.Active = active;

    public void setData(bool playSplash)
    {
        if (LocalPlayer.battle is not { floor: var floor } battle)
            return;
        m_lastCalcFrameCount = 0;
        m_currentLevel = floor.currentFloor;
        m_trafficLight.reset();
        var config = FloorInfoReader.getInstance().getFloorConfig(floor.difficulty, (uint)m_currentLevel, floor.optionIndex);
        if (config == null)
            return;

        m_name = config.name;
        var isNumbered = floor.isNormalLevel();
        m_splash_level.Node.Active = m_corner_level.Node.Active = m_corner_mode.Node.Active = isNumbered;
        m_mode = isNumbered ? battle.battleBuildParam.body.adventure?.mode ?? NO_MODE : NO_MODE;
        setupFloorNameAndMode();
        m_splash_level.setFormat(s_floorNumber, m_currentLevel);
        m_splash_name.SetText(m_name.getText());
        if (playSplash)
            play(showsTitle: !floor.isTeamRoom());
    }

    public void update()
    {
        m_lblPing.setNumber(Ping.current);
        if (m_lastCalcFrameCount == 0)
        {
            startCountingFrames();
            return;
        }
        if (World.RealTime() - m_lastCalcFrameTime > 1)
        {
            m_lblFps.setFormat("{0}/{1}", World.Frame - m_lastCalcFrameCount, Platform.Graphics.RefreshRate);
            startCountingFrames();
        }

        m_trafficLight.update();
        m_questAccomplishComponent.update();
        if (LocalizationConfigure.region != m_region)
            setupFloorNameAndMode();
    }

    public void addQuestAccomplish(uint questID) => m_questAccomplishComponent.addQuest(questID);

    public void addAchievementAccomplish(uint achievementID) => m_questAccomplishComponent.addAchievement(achievementID);

    /// <param name="showsTitle">False in a team room, where the title of the raid has that place.</param>
    private void play(bool showsTitle)
    {
        UISfxModule.getInstance().playByName("newLevel");
        m_splash_go.Active = showsTitle;
        m_splash_table.Reposition();
        m_questAccomplishComponent.reset();
        foreach (var tweens in m_splashTweens)
            tweens.restart();
    }

    private void setupFloorNameAndMode()
    {
        m_region = LocalizationConfigure.region;
        m_corner_mode.SetText(BagUIUtils.getPlayModeName((PlayMode)m_mode)?.getText());
        m_corner_level.setFormat(s_floorNumber, m_currentLevel);
        m_corner_name.SetText(m_name?.getText());
    }

    private void startCountingFrames()
    {
        m_lastCalcFrameCount = World.Frame;
        m_lastCalcFrameTime = World.RealTime();
    }
}
