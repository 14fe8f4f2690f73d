/*
 * Draws the developer menu and the footprint labels on a tool panel that lies over the battle.
 * ShowImp hands drawTools to the panel as its drawing callback, and each Button call both draws a
 * button and tells whether it was pressed, so the actions stand right beside the drawing. Most
 * switches go to the battle as debug command text, and the labels are built from the battle's
 * current flags. The choice between Debug and Release is also kept in Preferences, where
 * isDebugStored reads it.
 */
using System.Numerics;
using brav.vrk.battle.logic.net.command;
using Engine;
using Engine.Stage;
using Engine.Widgets;

namespace game.ui.uidata;

// The developer menu, and the markers of where the hero has been.
public sealed partial class DebugWindowUIData
{
    private const string DEBUG_KEY = "VrkDebug";
    private const float MENU_FONT_SIZE = 24;

    /// <summary>
    /// Every other button is placed relative to this one. Screen.Width is read once, when the class
    /// is initialised; a width of 1920 puts the left edge at 38.4.
    /// </summary>
    private static readonly ToolPlace s_firstButton = new(Screen.Width * 0.02f, 150, 300, 80);

    private ToolPanel m_tools;

    /// <summary>Whether the menu's "Debug" button was the last choice, in this run or an earlier one.</summary>
    public static bool isDebugStored => Preferences.GetInt(DEBUG_KEY) == 1;

    /// <summary>Returns the word that toggles a switch.</summary>
    private static string onOff(bool isOn) => isOn ? "off" : "on";

    /// <summary>
    /// Walks from the first button: column 1, row 2 is one step beside it and then two steps below.
    /// Any column other than 0 counts as the second.
    /// </summary>
    private static ToolPlace placeAt(int column, int row)
    {
        var place = column == 0 ? s_firstButton : s_firstButton.Beside();
        for (var i = 0; i < row; i++)
            place = place.Below();
        return place;
    }

    private static void drawFirstColumn(ToolPanel tools, Battle battle)
    {
        // The label and the command both name the state to switch to: while the AI is working, the
        // button reads "AI  off" and sends "ai off".
        if (tools.Button("AI  " + onOff(battle.aiWorkingFlag), placeAt(column: 0, row: 0)))
            battle.sendDebugCommand("ai " + onOff(battle.aiWorkingFlag));
        // The arrow marks the mode in force, taken from writeLogFlag; exactly one of this button
        // and the next carries it.
        if (tools.Button("Debug " + (battle.writeLogFlag ? "  <" : ""), placeAt(column: 0, row: 1)))
            setDebug(battle, isOn: true);
        if (tools.Button("Release  " + (battle.writeLogFlag ? "" : "  <"), placeAt(column: 0, row: 2)))
            setDebug(battle, isOn: false);
        if (tools.Button("Statistics  " + onOff(battle.showStatistices), placeAt(column: 0, row: 3)))
        {
            // Stores the new state, not the present one: with statistics off, onOff gives "on". It
            // is read before the command goes out, while the flag still has its old value.
            Preferences.Set("VrkStatistices", onOff(battle.showStatistices));
            battle.sendDebugCommand("monitor");
        }
        if (tools.Button("disconnect ", placeAt(column: 0, row: 4)))
            Requests.send(new DisconnectCommand());
    }

    private static void drawSecondColumn(ToolPanel tools, Battle battle)
    {
        if (tools.Button("Animator  " + onOff(battle.animation), placeAt(column: 1, row: 0)))
            battle.animation = !battle.animation;
        tools.Button("LineChart", placeAt(column: 1, row: 1)); // There is no chart to show.
        if (tools.Button("ChangeMoudule", placeAt(column: 1, row: 2)))
            changeFrameMode(battle);
    }

    /// <summary>
    /// Logging and profiling are switched together, and the stored 1 or 0 lets isDebugStored give
    /// the same answer in a later run.
    /// </summary>
    private static void setDebug(Battle battle, bool isOn)
    {
        Preferences.Set(DEBUG_KEY, isOn ? 1 : 0);
        battle.sendDebugCommand(isOn ? "Log on" : "Log off");
        battle.sendDebugCommand(isOn ? "profile on" : "profile off");
    }

    /// <summary>
    /// Toggles by the current mode: from single mode it sends a request, and from any other mode it
    /// tries to change to single mode locally.
    /// </summary>
    private static void changeFrameMode(Battle battle)
    {
        if (battle.frame.getFrameMode() == FrameSynchr.FRAME_MODE.FM_SINGLE)
            Requests.send(new BattleBeckonCommand(battle));
        else
            battle.frame.tryChangeToSingle();
    }

    private static void drawFootPrints(ToolPanel tools, BattleUnit hero, Camera camera)
    {
        foreach (var mark in hero.location.debugHeroDebugLogicPosList)
            tools.Label($"L[{mark.frame}]", above(mark.position, 35, new Vector2(120, 40)));
        // A hero without a perform location control has no such marks, and the empty list skips
        // the loop.
        foreach (var mark in hero.performLocationControl?.debugHeroPerformPosList ?? [])
            tools.Label($"{mark.deltaTime}", above(mark.position, 15, new Vector2(60, 30)));

        ToolPlace above(VInt3 position, float lift, Vector2 size)
        {
            var point = camera.View.ToViewport((Vector3)position);
            // The viewport runs from 0 to 1 with y upwards, while the panel counts y downwards,
            // hence 1 - y. On a height of 1080, y = 0.75 with a lift of 35 gives 270 - 35 = 235.
            return new ToolPlace(point.X * Screen.Width, (1 - point.Y) * Screen.Height - lift, size.X, size.Y);
        }
    }

    private void drawTools(ToolPanel tools)
    {
        if (battle is not { } current)
            return;
        tools.FontSize = MENU_FONT_SIZE;
        // The buttons belong to the Compact state only, but the footprints below are drawn in
        // every window state while the battle's footPrint flag is set.
        if (mWindowState == WindowState.Compact)
        {
            drawFirstColumn(tools, current);
            drawSecondColumn(tools, current);
        }
        if (current.footPrint && current.playerControl.getLocalPlayerBattleUnit() is { } hero && Camera.Main is { } camera)
            drawFootPrints(tools, hero, camera);
    }
}
