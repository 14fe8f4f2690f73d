namespace brav.vrk.battle.logic.ui;

/// <summary>What the battle screen offers a hero.</summary>
[RegisterControl(typeof(BattleUnit))]
public sealed partial class UnitBattleUIControl : UnitControlBase
{
    /// <summary>The button to pick things up.</summary>
    public bool showInteractive;

    public bool showBag;

    /// <summary>The page of the team's panel.</summary>
    public TEAMUI_MODE mode;

    public enum TEAMUI_MODE
    {
        NONE,
        MEMBER,
        SCORE,
    }

    public override bool isEnabled() => (UNIT_TYPE)getOwner().type == UNIT_TYPE.HT_HERO;

    public override void open() => init();

    public void init()
    {
        showInteractive = true;
        showBag = true;
        mode = TEAMUI_MODE.MEMBER;
    }
}
