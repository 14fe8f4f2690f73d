/*
 * Gives the presentation tests a hero and a monster on a map, with assets that are partly the
 * repository's content and partly small templates written to a test folder. putAssets and unitRows
 * supply the models, and the constructor places the units. Tests then call render to advance the
 * pictures alone, or settle to wait for loading and run one logic frame. Dispose closes and stops
 * the battle before the base class cleans up.
 */
using brav.core;
using brav.resource;
using Content;
using Engine;
using Engine.Stage;
using lumo.math;
using static ProtoC;

/// <summary>A small battle with presentation: the game's cameras, materials and skeleton, and simple named parts.</summary>
public abstract class PerformFixture : SkillFixture
{
    protected const string SKELETON = "Prefab/Char/Dodovez/dodovez";
    protected const string EFFECT = "Test/spark";
    protected const uint DEMON = 3;

    protected PerformFixture()
    {
        hero.location.enterMap(new VInt3(1, 0, 1), minDistance: 0, autoPadding: false);
        monster.location.enterMap(new VInt3(3, 0, 1), minDistance: 0, autoPadding: false);
    }

    public override void Dispose()
    {
        battle.close();
        battle.stop();
        base.Dispose();
    }

    /// <summary>
    /// The unit must already have its presentation object, as the ! marks check nothing at run
    /// time.
    /// </summary>
    protected static Node visual(BattleUnit unit) => unit.pgoControl!.getGameObject()!;

    /// <summary>Returns the names of the nodes whose renderers are showing.</summary>
    protected static string[] shownParts(Node figure) =>
        [.. figure.allBelow<Renderer>().Where(renderer => renderer.IsActiveAndEnabled).Select(renderer => renderer.Node.Name).Order()];

    protected override void putAssets()
    {
        AssetStore.AddFolder(Path.Combine(Repository.Root, "content"));
        foreach (string part in new[] { "helmet", "armour", "head", "body", "horns" })
            putTemplate("Test/" + part, $"{part}: skin \"Models/Hero/Body\"");
        putTemplate("Test/sword", "sword: at=0,0,1 mesh \"Models/Debug/Cube\"");
        putTemplate(EFFECT, ".: particles loop=1 rate=10");
        putTemplate("Prefab/Stage/stage", "Floor: mesh \"Models/Debug/Cube\"");
        // Added once the templates are written; asset names such as Test/sword are paths below
        // this folder, without the .tree ending.
        AssetStore.AddFolder(Path.Combine(folder, "templates"));
        EventModule.getInstance().start();
    }

    /// <summary>
    /// Parts go by position. An empty string keeps a place without a model, so the body stays sixth
    /// for both the hero and the monster.
    /// </summary>
    protected override UnitInfo[] unitRows() =>
    [
        figure(HERO, UNIT_TYPE.HT_HERO, "Test/helmet", "Test/armour", "Test/sword", "", "Test/head", "Test/body"),
        figure(MONSTER, UNIT_TYPE.HT_WILDLING, "", "", "", "", "", "Test/body"),
        figure(DEMON, UNIT_TYPE.HT_WILDLING, "Test/horns", "", "??"),
    ];

    /// <summary>Renders frames without running the logic.</summary>
    protected void render(int frames = 1, int milliseconds = 33)
    {
        for (var i = 0; i < frames; i++)
        {
            battle.perfromMapControl!.routinePerform(milliseconds);
            battle.unitPool.routinePerform(milliseconds);
            battle.skillPool.routinePerform(milliseconds);
            battle.perform_particleControl!.routinePerform(milliseconds);
            battle.cameraGroupControl.routinePerform(milliseconds);
            // The engine frame comes last, after the controls have set up this picture, and takes
            // seconds: 33 ms becomes 0.033.
            runFrame(milliseconds / 1000f);
        }
    }

    /// <summary>Renders until all models and parts have loaded, then runs one logic frame.</summary>
    protected void settle()
    {
        for (var quiet = 0; quiet < 2;)
        {
            render();
            var loaders = World.TopNodes.SelectMany(root => root.allBelow<AsyncLoader>(withInactive: false));
            // Asks for two quiet frames in a row, because a model that has just loaded can start
            // further loaders; any unfinished one resets the count. With no loaders at all, All is
            // true and the frame counts as quiet.
            quiet = loaders.All(loader => loader.isLoaded) ? quiet + 1 : 0;
        }
        step();
    }

    private static UnitInfo figure(uint id, UNIT_TYPE type, params string[] parts)
    {
        UnitInfo row = unitRow(id, type);
        row.modelPath = SKELETON;
        row.modelScale = row.buffScale = 1000;
        row.modelCombineInfo.parts = [.. parts];
        row.baseAttribute.rotateSpeed = 720_000;
        return row;
    }

    private void putTemplate(string path, string text) => writeFile($"templates/{path}.tree", text);
}
