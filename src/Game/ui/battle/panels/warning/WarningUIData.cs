using Assets.Scripts.game.ui.uidata.battle;
using brav.audio;
using brav.vrk.battle.logic.equip.etc;
using Engine;
using Engine.Widgets;
using game.ui.common;

namespace game.ui.uidata.battle;

/// <summary>Explains why a gate is still closed, or that the last floor is cleared; then "next" starts the settlement.</summary>
public sealed class WarningUIData : UIBaseData
{
    private Node m_nextGo;
    private Label m_content;
    private UITweenGroup m_tweenGroup;
    private bool m_isCompleted;

    public static string handleKillAll(int count, int range)
    {
        if (count <= 0)
            return "";
        var where = range < 1 ? WarningStringTable.ThisLayer : WarningStringTable.Nearby;
        return $"{where} {WarningStringTable.HowManyMonstersHaveNotBeenDestroyed.format(count)}";
    }

    public static string handleKillBoss(string? name) =>
        string.IsNullOrEmpty(name) ? "" : WarningStringTable.NotDestroy.format(name);

    public static string handleLastFloor() => WarningStringTable.PleaseReturnHome!;

    public static string handleFinishTutorial(byte flag) => ConditionTextInfoReader.getInstance().getItem(flag) is { } step
        ? WarningStringTable.WhatUnfinished.format(step.text.getText())
        : WarningStringTable.UnfinishedBoot!;

    /// <param name="gate">The unit that carries the warning condition.</param>
    public void showWarning(BattleUnit gate)
    {
        m_nextGo.Active = true;
        if (gate.warningControl is not { } warning || warning.getCondition() is not { } condition)
            return;

        var type = (WARNING_COND_TYPE)condition.type;
        if (type == WARNING_COND_TYPE.LASTFLOOR)
        {
            m_isCompleted = warning.getLeftCount() <= 0;
            UISfxModule.getInstance().playByName("battlePass");
        }
        showText(type switch
        {
            WARNING_COND_TYPE.LASTFLOOR when m_isCompleted => handleLastFloor(),
            WARNING_COND_TYPE.KILLALL or WARNING_COND_TYPE.LASTFLOOR =>
                handleKillAll(warning.getLeftCount(), condition.conditionRange),
            WARNING_COND_TYPE.KILLBOSS => handleKillBoss(warning.getBossName()),
            WARNING_COND_TYPE.FINISHTUTORIAL => handleFinishTutorial(condition.body.finishTutorial.flag),
            _ => "",
        });
    }

    /// <summary>An empty text leaves the previous one in place.</summary>
    public void showText(string text)
    {
        m_nextGo.Active = true;
        if (text.Length == 0)
            return;
        m_content.Text = text;
        m_tweenGroup.playUITweeners();
    }

    protected override void Initialize()
    {
        m_nextGo = Node.Need("next");
        m_content = Node.Need<Label>("text/content");
        m_tweenGroup = new UITweenGroup(m_content.Node);
        Listener.Of(Node.Need("next/click")).Clicked = onClickNext;
        Node.OnClick("next/Keys", closeSelf);
    }

    protected override void ShowImp()
    {
        m_isCompleted = false;
        m_nextGo.Active = false;
        m_tweenGroup.resetUITweeners();
    }

    protected override void HideImp() => m_nextGo.Active = false;

    private void onClickNext(Node go)
    {
        var startsSettlement = m_isCompleted;
        m_isCompleted = false;
        closeSelf();
        if (startsSettlement)
            LocalPlayer.hero?.tryEnterSummation();
    }
}
