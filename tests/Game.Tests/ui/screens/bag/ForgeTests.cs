using brav.ui;
using brav.vrk.guild.command;
using Engine.Widgets;
using LocalServer.Game;
using static game.ui.uidata.bag.BagUIData;
using static SampleItems;

namespace Game.Tests.ui.screens.bag;

public sealed class ForgeTests : ShopFixture
{
    private const string FORGE = SCREEN + "ForgeEquip/";
    private const string GALLERY = FORGE + "EquipGallery/";
    private const string FIRST_MATERIAL = FORGE + "TargetEquip/TargetEquipInfo/Materials/Item (0)/";

    public ForgeTests()
    {
        arrange(TestPlayers.QualifyForGuilds);
        arrange(player => player.Detail.level = 30);
        signInAgain();
    }

    private static string listed => string.Join(' ',
        from row in node(GALLERY + "EquipList").Children
        where row.Active
        select row.Need<Label>("Name").Text);

    [Fact]
    public void Filters_narrow_the_list_and_only_the_qualities_are_remembered()
    {
        const string NEWEST = "铁匠锤 Lv30 伐木斧 Lv30 骨匕首 Lv30 铁匠锤 伐木斧 骨匕首";
        openForge();
        Assert.Equal(NEWEST + " 余烬领主之刃 收魂长镰 守灯人之盾", listed);
        tap(GALLERY + "FilterOptions/ButtonGrid/Filter (1)");
        Assert.Equal(NEWEST + " 守灯人之盾 守灯人之剑 铁臂弩", listed);
        tap(GALLERY + "FilterOptions/WeaponTypeGrid/Type (0)");
        Assert.Equal("守灯人之剑", listed);
        tap(GALLERY + "DifficultFilter");
        tap(node(GALLERY + "DifficultFilter/List").GetChild(2)!);
        Assert.Equal(("", true), (listed, node(GALLERY + "Empty").Active));
        tap(GALLERY + "TabButton/TabB_Item");
        Assert.Equal("幽冥石 锋锐词缀石 守灯人的誓约", listed);

        signInAgain();
        openForge();
        Assert.Equal(NEWEST + " 守灯人之盾 守灯人之剑 铁臂弩", listed);
    }

    [Fact]
    public void The_guild_forge_opens_on_the_armour_of_its_level()
    {
        run(new CreateGuildCommand("试灯会", "", icon: 0));
        give(Slot.InBag(0, 0), IronOre, 30);
        give(Slot.InBag(0, 1), WolfPelt, 10);
        openForge(OpenForgeType.Guild);
        Assert.Equal("矿工腰带 苔鳞甲", listed);

        tap(GALLERY + "EquipList/Equip (1)");
        Assert.EndsWith("[00FF00]30[-]", text(FIRST_MATERIAL + "Label"));
        Assert.Equal("苔鳞甲", forge());
    }

    private void signInAgain()
    {
        reenterCamp();
        UIModule.getInstance().close(UIPaths.DIRECT_GIFT); // the offer for reaching the level
    }

    private void openForge(OpenForgeType type = OpenForgeType.Normal)
    {
        UIModule.getInstance().openOverlay(
            UIPaths.BAG, new BagUIDataParams(DetailType.ForgeEquip, battle.unitPool.getUnit(FURNACE), openForgeType: type));
        step(2);
    }

    /// <summary>Returns the name of the forged item.</summary>
    private string? forge()
    {
        press(FORGE + "CommitButton");
        runUntil(() => !node(FORGE + "TargetEquip/ForgeBar").Active);
        return Assert.Single(hero.asHero().bag.fetchItems(static _ => true)).getInfo().name.getText();
    }
}
