using brav.conf;

namespace lumo.pyxo;

/// <summary>An optional step at start-up: keeps the element factory's log and registers some types in advance.</summary>
public static class InitSpaceShip
{
    public static void init()
    {
        Directory.CreateDirectory(Path.Combine(Config.LogRootDir, "log"));
        sss.log("");
        SpaceShipX.init();
        SpaceShip<Handle>.create = () => default;
        SpaceShip<List<Handle>>.create = () => [];
        SpaceShip<UnitBattleData>.create = () => new UnitBattleData();
    }
}
