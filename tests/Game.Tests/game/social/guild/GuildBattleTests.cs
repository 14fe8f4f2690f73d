using brav;
using brav.setting;
using brav.ui;
using brav.vrk.battle.logic.framesynchr.command;
using brav.vrk.battle.logic.net.command;
using brav.vrk.common.etc;
using Engine.Input;
using game.ui.common;
using game.ui.uidata.battle;
using LocalServer.Game;
using lumo.math;
using lumo.pyxo;
using static ProtoC;
using Account = brav.vrk.account.Account;

namespace Game.Tests.game.social.guild;

public sealed class GuildBattleTests : GuildFixture
{
    private const string BATTLE = PAGES + "Battle/";
    private const uint GREY_WOLF = 1001;
    private const uint POTION = 2101;
    private const uint RING = 1202;
    private const uint DAILY_WOLVES = 1;
    private const uint DAILY_GOLD = 6;
    private const int SECONDS_OF_DOUBLE_SCORE = 300;

    public GuildBattleTests() => found();

    private int storedGold => stored(player => player.Detail.gcash);

    [Fact]
    public void A_champion_fights_and_scores_and_the_own_hero_returns_and_claims()
    {
        var ann = player;
        var goldBefore = storedGold;
        requests.Clear();
        enterGuildBattle();
        Assert.DoesNotContain(MessageID<P_CS_UpdateAchievement_Req>.value, requests); // none is reached a second time
        Assert.Equal((Account.GUILD_CHARACTER_INDEX, NAME), (account.selectCharacterIndex, hero.asHero().guild.realName.ToString()));
        Assert.False(server.Transact(() => ann.User.Describe()).offline);
        collectRelics();
        BattleUIUtils.showBattleEnd(BattleEndUIData.EndType.GuildBattleContinue);
        runSeconds(3);
        tap(UIPaths.BATTLE_END + "/DeadUI/ButtonGroup/SummationButton");
        runSeconds(5);
        var promised = text(UIPaths.BATTLE_END + "/SummationUI/guildBattleDetails/Info/Values/finalPoint/label");
        runSeconds(SECONDS_OF_DOUBLE_SCORE);
        press(UIPaths.BATTLE_END + "/SummationUI/continueButton");
        travel(confirm);
        Assert.True(battle.floor.isGuildBattle());
        leaveByExit();
        Assert.Equal((0, true), (account.selectCharacterIndex, battle.floor.isLobby()));
        Assert.True(storedGold >= goldBefore && storedGold == gold);
        Assert.Equal(character.item.version, hero.itemVersion);

        validateAll();
        var score = server.Transact(() => GuildBattleRound.Current(server).ScoreOf(ann.User));
        Assert.Equal(promised, $"{score}");

        server.Clock.Date = SATURDAY_NOON.AddDays(1);
        signInAgain();
        openGuild("Battle");
        Assert.Equal($"{score}", text(BATTLE + "Guilds/Own/Score"));
        press(BATTLE + "Weeks/Last");
        Assert.Equal((false, true), (node(BATTLE + "Claim").Active, node(BATTLE + "Kinds/Guilds/New").Active));
        press(BATTLE + "Weeks/This");
        press(BATTLE + "Claim");
        closeRewards();
        press(BATTLE + "Kinds/Players");
        press(BATTLE + "Claim");
        closeRewards();
        Assert.False(node(BATTLE + "Claim").Active || node(GUILD + "Tabs/Battle/New").Active);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)] // but it arrives after the blow
    public void A_hero_who_is_killed_at_the_exit_goes_on_after_his_revival(bool hasSettled)
    {
        enterGuildBattle();
        BattleUIUtils.showBattleEnd(BattleEndUIData.EndType.GuildBattleContinue);
        runSeconds(1);
        hero.attribute.setHp(int.MaxValue / 2, attacker: null, skill: null);
        if (hasSettled)
            hero.tryEnterSummation();
        runUntil(() => !hero.isDead());
        runSeconds(1);
        Assert.Equal(UIPaths.BATTLE, UIModule.getInstance().getTop()!.Node.Name);
        Assert.True(node(UIPaths.BATTLE + "/Joystick").Active);
    }

    [Fact]
    public void A_hero_who_lies_beside_the_exit_can_not_use_it()
    {
        enterGuildBattle();
        stepToExit();
        runSeconds(2);
        hero.attribute.setHp(int.MaxValue / 2, attacker: null, skill: null);
        runSeconds(1);
        press(UIPaths.BATTLE + "/HudList/Event/Hud/name/bg2");
        Assert.Equal((true, UIPaths.BATTLE), (hero.isDead(), UIModule.getInstance().getTop()!.Node.Name));
    }

    [Fact]
    public void The_second_entry_costs_gold_and_there_is_no_third()
    {
        var before = storedGold;
        foreach (var price in (int[])[0, 5_000])
        {
            enterGuildBattle();
            goHome();
            Assert.Equal(before - price, storedGold);
        }

        openGuild("Battle");
        press(BATTLE + "Start");
        Assert.True(isOpen);
    }

    [Fact]
    public void A_client_that_was_restarted_or_cut_off_resumes_the_guild_battle_and_returns_to_its_own_hero()
    {
        GameSetting.Sensitivity = 70;
        enterGuildBattle();
        runSeconds(3);
        restartClient();
        beginSignIn();
        awaitArrival();
        Assert.True(battle.floor.isGuildBattle());

        // After the first cut, the client has to ask for the champion again at the second.
        for (var cuts = 0; cuts < 2; cuts++)
        {
            session.close();
            runUntil(() => !isPlaying);
            awaitArrival();
            Assert.True(battle.floor.isGuildBattle());
        }

        goHome();
        Assert.Equal((0, 0ul), (account.selectCharacterIndex, hero.asHero().charDetailData.characterID));
        Assert.Equal(hero.itemVersion, character.item.version);
        Assert.Equal(70, GameSetting.Sensitivity);
    }

    [Fact]
    public void Kills_and_gold_count_once_in_the_battle_after_it_and_on_the_next_day()
    {
        arrange(player => new QuestBook(player).ForgetDay());
        runUntil(() => character.quest.findQuest(DAILY_GOLD) != null);
        var before = storedGold;
        enterGuildBattle();
        sendLine("rmoney 100");
        killWolf();
        goHome();
        var earned = (uint)(storedGold - before);
        killWolf();
        Assert.Equal((2u, earned), getDailyProgress());

        playThrough(server.Clock.StartOfDay + time.SECS_PER_DAY);
        killWolf();
        Assert.Equal((1u, 0u), getDailyProgress());
    }

    [Fact]
    public void Gold_from_a_battle_goes_to_its_fighter_although_another_character_is_selected_next()
    {
        const int GOLD = 100;
        var (fighter, before) = (player, storedGold);
        enterGuildBattle();
        sendLine($"rmoney {GOLD}");
        settle();
        Cmd_Frame.unitLeaveBattle.goHome(leaveTeam: true);
        runUntil(() => storedGold == before + GOLD);

        restartClient();
        signIn();
        run(new CreateCharacterCommand(new CharacterData { characterID = 1, nickname = "bob" }));
        run(new SelectCharacterCommand(1));
        Assert.Equal((0, before + GOLD), server.Transact(() => (player.Detail.gcash, fighter.Detail.gcash)));
    }

    [Fact]
    public void What_the_hero_uses_binds_and_learns_in_the_battle_counts_at_home()
    {
        var potions = owned(POTION);
        enterGuildBattle();
        sendLine($"additem3 {SampleItems.IronOre} 5");
        sendLine($"additem {RING} 1");
        sendLine("lvup 2");
        sendLine($"useitem 0 {hero.asHero().bag.findFirstItemByID(POTION)!.pos}");
        goHome();
        Assert.Equal((potions - 1, 5, 0, 12), (owned(POTION), owned(SampleItems.IronOre), owned(RING), hero.attribute.level));
        Assert.Equal((potions - 1, 12), stored(player => (player.Inventory.Count(POTION), player.Detail.level)));
    }

    [Fact]
    public void The_next_battle_is_announced_and_the_old_score_moves_to_last_week()
    {
        arrange(player => server.Raise(new GuildBattleFinished(player, new() { nickname = "ann", realName = NAME, score = 50 })));
        server.Clock.Date = SATURDAY_NOON.AddDays(7).AddHours(-4).AddMinutes(-10).AddSeconds(-2);
        runUntil(() => toastScreen.shownTexts().Any(shown => shown.Contains("公会战即将开始")));

        signInAgain();
        openGuild("Battle");
        Assert.Equal("0", text(BATTLE + "Guilds/Own/Score"));
        press(BATTLE + "Weeks/Last");
        Assert.Equal(("50", false), (text(BATTLE + "Guilds/Own/Score"), node(BATTLE + "Claim").Active));
    }

    [Fact]
    public void A_reward_is_claimed_from_last_week_s_page_if_the_pages_turn_with_the_week()
    {
        server.IsPlain = true;
        arrange(player => server.Raise(new GuildBattleFinished(player, new() { nickname = "ann", realName = NAME, score = 50 })));
        server.Clock.Date = SATURDAY_NOON.AddDays(2);
        signInAgain();
        openGuild("Battle");
        Assert.False(node(BATTLE + "Claim").Active);
        press(BATTLE + "Weeks/Last");
        press(BATTLE + "Claim");
        closeRewards();
        Assert.False(node(BATTLE + "Claim").Active);
    }

    [Fact]
    public void A_battle_that_ends_after_its_round_was_settled_scores_in_no_round()
    {
        enterGuildBattle();
        server.Clock.Date = SATURDAY_NOON.AddDays(15);
        goHome();
        server.Transact(() =>
        {
            var user = player.User;
            server.Raise(new GuildBattleFinished(user.FindChampion()!, new() { nickname = "ann", realName = NAME, score = 50 }));
            var round = GuildBattleRound.Current(server);
            Assert.Equal([0, 0, 0], [round.ScoreOf(user), round.Previous.ScoreOf(user), round.Previous.Previous.ScoreOf(user)]);
        });
    }

    private void killWolf()
    {
        slay(spawn(GREY_WOLF, camp: CAMP_TYPE.CT_MONSTER));
        settle();
    }

    /// <summary>Returns what the server has stored, which has to be what the client shows.</summary>
    private (uint wolves, uint gold) getDailyProgress()
    {
        var shown = read(character.quest.findQuest);
        Assert.Equal(shown, stored(player => read(new QuestBook(player).Need)));
        return shown;

        static (uint, uint) read(Func<uint, Quest?> find) => (find(DAILY_WOLVES)!.objects[0].getProgress(), find(DAILY_GOLD)!.objects[0].getProgress());
    }

    /// <summary>Plays through actions alone, so that the validator finds the same relics.</summary>
    private void collectRelics()
    {
        var (bot, relic) = (new HeroBot(battle, hero), GuildBattleInfoReader.getInstance().getItem(1)!.itemID);
        sendLine("ai off");
        sendLine("lvup 60");
        for (var turns = 0; hero.asHero().bag.getItemSum(relic) == 0; turns++)
        {
            Assert.True(turns < 2_000 && bot.play());
            step(10);
        }
    }

    private void stepToExit()
    {
        var exit = units.Find(static unit => unit.isExit())!;
        hero.location.doSetPosition(exit.location.position + VInt3.right);
        monsters.ForEach(kill);
    }

    private void leaveByExit()
    {
        stepToExit();
        press(Key.E);
        runSeconds(1);
        tap(UIPaths.WARNING + "/next/click");
        runSeconds(3);
        tap(UIPaths.BATTLE_END + "/DeadUI/ButtonGroup/SummationButton");
        runSeconds(5);
        travel(() => press(UIPaths.BATTLE_END + "/SummationUI/HomeButton"));
    }

    private void enterGuildBattle()
    {
        openGuild("Battle");
        travel(() => tap(BATTLE + "Start"));
        Assert.True(battle.floor.isGuildBattle());
    }
}
