using Assets.Scripts.game.ui.uidata.battle;
using brav.audio;
using brav.vrk.battle.logic.equip.etc;
using Engine;
using Engine.Widgets;
using game.ui.common;

namespace game.ui.uidata.battle;

/// <summary>Asks whether to end the run, at the way home from a cleared last floor.</summary>
public sealed class WarningUIData : UIBaseData
{
    private Label m_content;
    private UITweenGroup m_tweenGroup;

    /// <summary>Says why a gate is still closed. That only takes a toast, as the player may be in a fight.</summary>
    /// <param name="gate">The unit that carries the warning condition.</param>
    public static void showWarning(BattleUnit gate)
    {
        // A gate only wakes some frames after the last monster's death, so it may have nothing left to wait for.
        if (gate.warningControl is not { } warning || warning.getCondition() is not { } condition)
            return;

        var type = (WARNING_COND_TYPE)condition.type;
        if (type == WARNING_COND_TYPE.LASTFLOOR)
            UISfxModule.getInstance().playByName("battlePass");
        if (type == WARNING_COND_TYPE.LASTFLOOR && warning.getLeftCount() <= 0)
        {
            UIModule.getInstance().openOverlay(UIPaths.WARNING);
            return;
        }
        Toast.low(type switch
        {
            WARNING_COND_TYPE.KILLALL or WARNING_COND_TYPE.LASTFLOOR =>
                handleKillAll(warning.getLeftCount(), condition.conditionRange),
            WARNING_COND_TYPE.KILLBOSS => handleKillBoss(warning.getBossName()),
            WARNING_COND_TYPE.FINISHTUTORIAL => handleFinishTutorial(condition.body.finishTutorial.flag),
            _ => "",
        }, ToastLength.Long);
    }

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

    protected override void Initialize()
    {
        m_content = Node.Need<Label>("text/content");
        m_tweenGroup = new UITweenGroup(m_content.Node);
        Node.OnClick("next/click", onClickNext);
        Node.OnClick("Cancel", closeSelf);
    }

    protected override void ShowImp()
    {
        m_content.Text = handleLastFloor();
        m_tweenGroup.restart();
    }

    protected override void HideImp() { }

    private void onClickNext()
    {
        closeSelf();
        LocalPlayer.hero?.tryEnterSummation();
    }
}
