/*
 * Keeps a hero's HUD switches and the page of its team panel. Both ways of opening reset them
 * through init, and the save tail carries them, so loadTail has to come after init or the defaults
 * would replace the restored values.
 */
namespace brav.vrk.battle.logic.ui;

/// <summary>Which parts of the HUD a hero has.</summary>
[RegisterControl(typeof(BattleUnit))]
public sealed partial class UnitBattleUIControl : UnitControlBase, ISaveTail
{
    /// <summary>The pick-up button.</summary>
    public bool showInteractive;

    public bool showBag;

    /// <summary>The page of the team's panel.</summary>
    public TEAMUI_MODE mode;

    /// <summary>
    /// Saved by number, MEMBER as 1, so reordering changes what older saves mean.
    /// </summary>
    public enum TEAMUI_MODE
    {
        NONE,
        MEMBER,
        SCORE,
    }

    public override bool isEnabled() => getOwner().isHero();

    public override void open() => init();

    public override void openFromBuff() => init();

    public void init()
    {
        showInteractive = true;
        showBag = true;
        mode = TEAMUI_MODE.MEMBER;
    }

    public void dumpTail(Message message)
    {
        message.pack(showInteractive);
        message.pack(showBag);
        message.pack((byte)mode);
    }

    /// <summary>
    /// Must read exactly what dumpTail wrote, in that order: SaveTail keeps no length per entry, so
    /// a mismatch would garble the entries after it.
    /// </summary>
    public void loadTail(Message message)
    {
        message.unpack(ref showInteractive);
        message.unpack(ref showBag);
        mode = (TEAMUI_MODE)message.takePrimitive<byte>();
    }
}
