using lumo.math;
using static ProtoC;

/// <summary>The battle screen of the real client, played by touches and keys.</summary>
public abstract class LiveHudFixture : ClientFixture
{
    protected const string HUD = "VRK/BattleUI/";

    protected LiveHudFixture() => enterCamp();

    protected static string[] shownTexts(string path) => node(path).shownTexts();

    /// <summary>Goes to a floor on which the monsters stand still.</summary>
    protected void enterQuietFloor(int floor)
    {
        goToFloor(floor);
        battle.aiWorkingFlag = false;
        runUntil(() => node(HUD + "Joystick").Active);

        // The interaction key would prefer the potion that the first floor drops at the hero's feet.
        runSeconds(2);
        foreach (var drop in units.FindAll(unit => unit.type == (byte)UNIT_TYPE.HT_ITEM))
            act(ActionType.AT_PICK_ITEM, new() { pickItem = new() { itemUnitList = [drop.handle] } });
    }

    /// <summary>Moves a unit next to another one, and waits for the camera.</summary>
    protected static void moveTo(BattleUnit unit, BattleUnit goal, int cellsAway = 1)
    {
        unit.location.leaveMap();
        unit.location.enterMap(goal.location.position - new VInt3(cellsAway, 0, 0), minDistance: 0, autoPadding: true);
        runSeconds(2);
    }
}
