using Engine;
using Engine.Graphics;
using Engine.Widgets;
using game.ui.uidata.battle;

namespace game.ui.common;

/// <summary>One boss's name, shield and health. Each life is a line of its own colour, in front of the next one.</summary>
internal class BaseHpComponent(Node go)
{
    private const float FADE_STEP = 0.1f;
    private const float DEATH_FADE_MILLISECONDS = 6000;

    private readonly HPColorManager hpColorManager = new(UNIT_TYPE.HT_WILDLING);
    private readonly Widget m_widget = go.Need<Widget>();
    private readonly Label m_name = go.Need<Label>("Hp/Name");
    private readonly Label m_hp_cnt = go.Need<Label>("Hp/Hp_Cnt");
    private readonly Sprite m_hp_fore = go.Need<Sprite>("Hp/Hp_Bar");
    private readonly Sprite m_hp_back = go.Need<Sprite>("Hp/Hp_Bg");
    private readonly Slider m_hp_bar = go.Need<Slider>("Hp/Hp_Bar");
    private readonly Slider m_shield = go.Need<Slider>("Shield/Shield_Bar");
    private readonly Label m_bossDis = go.Need<Label>("BossDis");
    private readonly Widget m_curse_vfx = go.Need<Widget>("Vfx");

    public void setActive(bool active) => go.Active = active;

    public void setData(BossData data)
    {
        var boss = data.unit;
        var info = boss.getMonsterInfo();
        var hpType = (MONSTER_HP_TYPE)(info?.hpType ?? 0);
        m_curse_vfx.setVisible(hpType == MONSTER_HP_TYPE.MHT_CURSE);
        m_widget.Alpha = getAlpha(data, hpType);

        var battle = boss.getBattle();
        if (battle.cameraGroupControl.getMainCameraController() is not { Enabled: true } camera)
            return;
        camera.setBaseCamera2TargetDistance(info?.baseCamera2TargetDistance ?? 0);

        m_bossDis.Enabled = battle.showStatistices;
        m_bossDis.setNumber(data.distance * 1000);
        m_name.Text = BattleUIUtils.getBossName(boss);
        setLines(boss.attribute.life);
        m_hp_bar.Value = boss.isDead()
            ? 0
            : boss.attribute.hp.shareOf(boss.attribute.getRunAttribute(BATTLE_ATTRIBUTE_TYPE.MAX_HP));
        m_shield.Value = boss.shield.getTotalValue().shareOf(boss.attribute.getTotalHp());
        setDataImp(boss);
    }

    protected virtual void setDataImp(BattleUnit boss) { }

    private float getAlpha(BossData data, MONSTER_HP_TYPE hpType)
    {
        if (data.unit.pgoControl is not { isShowTopHp: true })
            return 0;
        if (data.unit.isDead())
        {
            var dyingTimeLeft = data.unit.action.getAction(UNIT_ACTION_CHANNEL_TYPE.UACT_ALL)?.getLeftTime() ?? 0;
            return Math.Clamp(dyingTimeLeft / DEATH_FADE_MILLISECONDS, 0, 1);
        }

        var isNear = data.distance <= GlobalConfigReader.getInstance().boss_distance;
        return hpType switch
        {
            MONSTER_HP_TYPE.MHT_BOSS => Math.Clamp(m_widget.Alpha + (isNear ? FADE_STEP : -FADE_STEP), 0, 1),
            MONSTER_HP_TYPE.MHT_CURSE => 1,
            _ => 0,
        };
    }

    private void setLines(int count)
    {
        m_hp_fore.Color = hpColorManager.getBossColor(count);
        m_hp_back.Color = count > 1 ? hpColorManager.getBossColor(count - 1) : Color.Clear;
        m_hp_cnt.setVisible(count > 1);
        m_hp_cnt.setFormat("x{0}", count);
    }
}
