/*
 * Runs battles on the game's own content and compares logic, pictures and resource use. Each test
 * calls enter, which builds a battle, makes it the module's current one and spawns the hero; then
 * run, which steps the logic and renders where the battle is presented; then leave, which closes
 * the current battle. The battle and hero fields belong to the latest enter, so anything needed
 * from them must be read before leave.
 */
using brav.audio;
using brav.core;
using brav.resource;
using brav.vrk.battle.core;
using brav.vrk.battle.logic.core;
using brav.vrk.battle.logic.fashion;
using brav.vrk.battle.perform;
using brav.vrk.battle.perform.postprocess;
using brav.vrk.common.etc;
using brav.vrk.item;
using Engine;
using Engine.Stage;
using game.ui.common;
using game.ui.uidata.fashion;
using lumo.math;
using static ProtoC;
using static ProtoC.FrameSynchr;

namespace Game.Tests.perform;

/// <summary>The presentation on the game's own floors.</summary>
public sealed class SampleBattleTests : SampleContent
{
    private const int PLAYER = 7;

    private Battle battle = null!;
    private BattleUnit hero = null!;

    public SampleBattleTests() => EventModule.getInstance().start();

    [Theory]
    [InlineData(DIFFICULTY_TYPE.DT_NORMAL)]
    [InlineData(DIFFICULTY_TYPE.DT_GUILDBATTLE)]
    public void A_battle_gives_the_same_bytes_with_and_without_presentation(DIFFICULTY_TYPE difficulty)
    {
        // Byte arrays are compared by content. A difference means that presentation code changed
        // logic state, for instance by drawing from the battle's random numbers.
        Assert.Equal(fight(FRAME_MODE.FM_VALIDATE), fight(FRAME_MODE.FM_REPLAY));

        byte[] fight(FRAME_MODE mode)
        {
            enter(floor: 1, difficulty, mode);
            Assert.Equal(mode != FRAME_MODE.FM_VALIDATE, hero.pgoControl != null);
            BattleUnit monster = unitsOf(battle).First(unit => unit.getMonsterInfo() != null);
            // Puts the hero next to the monster, so that the saved state includes a real fight.
            hero.location.setPosition(monster.location.position + VInt3.right);
            run(60);
            // Doesn't rely on the sixty frames of fighting to kill the hero: death is expected
            // within two frames of this call.
            hero.attribute.setHp(int.MaxValue / 2, monster, skill: null);
            run(2);
            Assert.True(hero.isDead());

            // Seconds become logic frames, rounded down: 10 s at 66 ms gives 151. The two frames
            // already run make up for the remainder. Only a guild battle revives the hero.
            run(GlobalConfigReader.getInstance().guild_battle_revive_time * 1000 / LOGIC_FRAME);
            Assert.Equal(difficulty != DIFFICULTY_TYPE.DT_GUILDBATTLE, hero.isDead());
            byte[] result = save(battle);
            leave();
            return result;
        }
    }

    [Fact]
    public void A_unit_runs_at_the_pace_of_its_speed_and_size()
    {
        enter(floor: 1);
        BattleUnit wolf = unitsOf(battle).First(unit => unit.getMonsterInfo() != null);
        // Models load over several frames. The limit of 2000 stops the wait if loading never
        // finishes.
        for (var frame = 0; frame < 2000 && !wolf.pgoControl!.isResLoaded; frame++)
            run(1);
        run(2);
        UnitInfo info = wolf.getInfo()!;
        // A larger model takes longer strides, so it needs a slower pace: speed 3000 at scale 1500
        // gives 2. The cast avoids integer division.
        Assert.Equal((float)info.baseAttribute.moveSpeed / info.modelScale, wolf.pgoControl!.getGameObject()!.GetBelow<Animator>()!.Pace, 0.01f);
        leave();
    }

    [Fact]
    public void Twenty_floors_leak_no_nodes_bundles_or_pooled_objects()
    {
        // Loads through asset bundles, since the reference counts checked below would otherwise
        // have nothing to count.
        ResourceBankConfig.isLoadFromResources = false;
        // Persistent, so the loader outlives each floor and isn't taken for a leaked node at the
        // end.
        FAssetBundleAsyncLoader.Instance = new Node { Persistent = true }.Add<FAssetBundleAsyncLoader>();
        for (uint floor = 1; floor <= 20; floor++)
        {
            enter(floor);
            run(10);
            leave();
            // The music module isn't part of the battle, so its clip is stopped separately before
            // resources are counted.
            BgmModule.getInstance().stop();
            // Restarts the pool counts after two floors, so objects that the first visits create
            // and keep aren't reported; floors 3 to 20 must balance.
            if (floor == 2)
                ClassObjectPoolBase.resetForLeakCheck(switchState: false);
        }
        Assert.DoesNotContain(World.TopNodes, node => !node.Persistent);
        Assert.Empty(VignetteDigger.DataList);
        Assert.Empty(AssetBundleUtils.g_activeAssetBundles.Values.Where(bundle => bundle.RefCount != 0).Select(bundle => bundle.path));
        Assert.DoesNotContain(ClassObjectPoolBase.g_pools, pool => pool.isLeak());
    }

    [Fact]
    public void A_hero_shows_its_equipment_and_fashions_and_the_preview_agrees()
    {
        enter(floor: 1);
        wear(EQUIP_SLOT_TYPE.EST_HEAD, EQUIP_TYPE.ET_HELMET);
        wear(EQUIP_SLOT_TYPE.EST_CLOTHES, EQUIP_TYPE.ET_ARMOR);
        string weapon = wear(EQUIP_SLOT_TYPE.EST_MAIN_WEAPON, EQUIP_TYPE.ET_TWO_HAND_SWORD);
        UIFashionData back = FashionInfoControl.getInstance().findDataByFashionID(
            FashionReader.getInstance().getAllItem().Values.First(row => row.slotTypes.Contains((byte)FASHION_SLOT_TYPE.FST_DORSUM)).id)!;
        hero.fashionControl.setupFashion(new EquipFashionData { fashionID = (int)back.id, display = 1, slotType = back.slotType });
        Node figure = hero.pgoControl!.getGameObject()!;
        run(60);

        var data = new RolePreviewData();
        data.setData(hero);
        // Dresses a clone, which leaves the loaded asset itself unchanged.
        Node skeleton = AssetStore.Load<Node>(hero.getInfo()!.modelPath)!.Clone();
        new RolePreview(skeleton).setData(data);
        Assert.Equal((weapon, back.getAssetPath()), (data.mainWeaponAssetPath, data.dorsumAssetPath));
        // Names are sorted but duplicates stay, so a part shown twice on one figure only is also a
        // difference.
        Assert.Equal(shownMeshes(skeleton), shownMeshes(figure));
        leave();
    }

    private static string[] shownMeshes(Node figure) =>
    [
        .. figure.allBelow<Renderer>().Where(renderer => renderer.IsActiveAndEnabled)
            .Select(renderer => ((renderer as SkinnedRenderer)?.Mesh ?? (renderer as MeshRenderer)?.Mesh)?.Name)
            .OfType<string>()
            .Order(),
    ];

    /// <summary>Returns the model of the item that was put on.</summary>
    private string wear(EQUIP_SLOT_TYPE slot, EQUIP_TYPE type)
    {
        // Takes the first table row of that equipment type; items without equipment data give null
        // and are passed over.
        ItemInfo info = ItemReader.getInstance().getAllItem().Values.First(row => row.body.equip?.type == (byte)type);
        Item item = ItemManager.createItem((int)info.id, battle.randomGenerator)!;
        item.isBind = true;
        hero.equip.setItem(slot, item);
        hero.equip.setSlotValid(slot, true);
        return info.body.equip.assetPath.ToString();
    }

    private void enter(uint floor, DIFFICULTY_TYPE difficulty = DIFFICULTY_TYPE.DT_NORMAL, FRAME_MODE mode = FRAME_MODE.FM_REPLAY)
    {
        battle = new Battle("sample") { localPlayerID = PLAYER };
        // The fixed randomNum lets two battles with the same settings run alike, which the byte
        // comparison depends on.
        battle.initByBuildParam(new BattleBuildParam
        {
            type = (byte)(difficulty == DIFFICULTY_TYPE.DT_GUILDBATTLE ? BATTLEFIELD_TYPE.BFT_GUILDBATTLE : BATTLEFIELD_TYPE.BFT_ADVENTURE),
            difficulty = (byte)difficulty,
            floor = floor,
            randomNum = 5,
            frameMode = mode,
            createrData = { playerID = PLAYER },
            body = { adventure = new() { teamInfo = [], unitHpInfo = [] }, guildBattle = new() },
        });
        battle.open();
        // leave closes whatever battle the module holds, so this one has to be registered there.
        BattleModule.getInstance().debugSetBattle(battle);
        hero = battle.unitPool.spawnObject(UnitReader.getInstance().getItem(1)!);
        // Links the player to the hero, which must have been spawned to have a handle. This and
        // the camp are set before the hero opens and enters the map.
        battle.playerControl.getPlayerDataByPlayerId(PLAYER)!.handle = hero.handle;
        hero.camp.join(CAMP_TYPE.CT_PLAYER, PLAYER, notChangeMaterial: false);
        hero.open();
        hero.location.enterMap(battle.mapControl.getEntrancePos()[0], minDistance: 0, autoPadding: true);
    }

    private static void leave() => BattleModule.getInstance().closeBattle();

    /// <summary>Runs logic frames, and renders two frames after each.</summary>
    private void run(int frames)
    {
        for (var i = 0; i < frames; i++)
        {
            step(battle);
            // A battle without presentation skips this loop and runs logic only. Otherwise two
            // half frames follow each step: 33 ms each for a 66 ms frame, and dividing by 2000
            // gives the same half in seconds.
            for (var shown = 0; shown < 2 && battle.isPresented(); shown++)
            {
                battle.routinePerform(LOGIC_FRAME / 2);
                runFrame(LOGIC_FRAME / 2000f);
            }
        }
    }
}
