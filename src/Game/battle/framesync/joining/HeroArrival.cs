using brav.vrk.account;
using brav.vrk.account.season.etc;
using brav.vrk.battle.logic.skill.etc;
using brav.vrk.quest;
using static ProtoC.BATTLE_ATTRIBUTE_TYPE;

namespace brav.vrk.battle.logic.framesynchr.command;

/// <summary>
/// Builds a hero from the character that the server sent. Everything comes from the action, never from the account, and
/// the steps run in the same order on every peer.
/// </summary>
internal sealed partial class HeroArrival(Battle battle, uint playerID, ProtoC.Action.BODY.PutUnit saved)
{
    [RowOf<UnitInfo>] private const uint HERO_ID = 1;
    private const int LAST_BAR_SLOT = 4;
    [RowOf<BuffInfo>] private const int ARRIVAL_BUFF = 259;
    private const int ARRIVAL_BUFF_TIME = 6000;

    private BattleUnit m_unit;

    private BattleUnit.BODY.Hero hero => m_unit.asHero();

    private FloorControl floor => battle.floor;

    /// <summary>Heroes don't land on the camp, a team room or the novice floor, and bring no state there.</summary>
    private bool isFightingFloor => !floor.isLobby() && !floor.isTeamRoom() && !floor.isNoviceLevel();

    private bool isRestoring => isFightingFloor && saved.data.length != 0;

    public void run()
    {
        BattleModule.getInstance().setWorld(saved.world);
        spawn();
        setUpCharacter();
        m_unit.open();
        if (!floor.isGuildBattle())
            hero.handbook.load(saved.handbookExp);
        fillBags();
        dress();
        place();
        hero.bopi.times = (byte)saved.bopiCount;
        joinTeam();
        land();

        hero.mopan.load(saved.mopanData);
        if (isRestoring)
            restoreState();
        else
            hero.mopan.resetGem();
        if (saved.data.length == 0 && floor.isAdventure())
            offerCurseBottles();

        greet();
        addFloorEffects();
        loadGrowth();
        setVitals();
        runCombine(floor.getFloorInfo()?.openingCombinePath);
        restoreSummons();
        finish();
    }

    /// <summary>A player has one hero: an older one makes way, and the player's record moves on to the new one.</summary>
    private void spawn()
    {
        if (findUnit(unit => unit.isHero() && unit.getPlayerID() == playerID) is { } older)
        {
            older.close();
            battle.unitPool.release(older);
        }

        var players = battle.playerControl;
        var player = players.getPlayerDataByPlayerId(playerID);
        if (player == null)
            players.addPlayer(player = new BattlePlayer { characterId = playerID });
        players.resetLocalUnit();

        m_unit = battle.unitPool.spawnObject(UnitReader.getInstance().getItem(HERO_ID)!);
        player.handle = m_unit.handle;
        m_unit.playerID = (int)playerID;
        m_unit.attribute.exp = saved.exp;
        m_unit.attribute.level = saved.level;
        if (battle.localPlayerID == 0)
            battle.localPlayerID = (int)playerID;
    }

    private void setUpCharacter()
    {
        hero.mopan.load(saved.mopanData);
        hero.setPutInfo(saved);
        hero.tutorialControl.flagMask = floor.isNoviceLevel() ? 0 : saved.tutorialFlagMask;
        if (m_unit.isSelf() && (floor.isGuildBattle() || floor.isLobby()))
            refreshAccount(GameDataCenter.getInstance().currentCharacter!);
        if (m_unit.shouldSaveDB()) // While catching up, the hero may be another of the player's characters.
            m_unit.attribute.saveLevel();

        hero.charDetailData.copyFrom(saved.charDetailData);
        hero.charDetailData.worldID = saved.world;
        hero.moneyControl.initGCash = hero.charDetailData.gcash;
        hero.exitControl.setMaxFloor(saved.maxFloorData);
        hero.attributeIncrease.refreshPoint();
        hero.team.setPickOption((ITEM_QUALITY_TYPE)saved.demandQuality);
        (hero.guild.name, hero.guild.realName, hero.guild.guildIcon) = (saved.guildName, saved.guildRealName, saved.guildIcon);
    }

    private void refreshAccount(Character character)
    {
        character.getCharDetailData().copyFrom(saved.charDetailData);

        // After a restart in a guild battle, the own character returns without having been selected.
        character.item.version = Math.Max(character.item.version, saved.charDetailData.itemVersion);
        foreach (var best in saved.maxFloorData)
            character.charData.updateMaxFloor(best.type, best.floor);
    }

    /// <summary>Whatever has no place in the bags is dropped. Bags keep copies of what they are given.</summary>
    private void fillBags()
    {
        foreach (var bagItem in saved.bagList)
        {
            if (bagItem.pos is >= 0 and < BagControl.BAG_CNT)
                hero.bag.initBag(bagItem.pos, ProtoTypeClone(bagItem));
        }

        foreach (var item in saved.bag)
        {
            if ((item.isBind || !floor.isTeamRoom()) && hero.bag.getBagByIndex(item.bagIndex) is { } bag && bag.hasPos(item.pos))
                bag.setItem(item.bagIndex, item.pos, ProtoTypeClone(item));
        }
    }

    private void dress()
    {
        m_unit.equip.initEquipData(saved.equips);
        foreach (var fashion in saved.fashionData)
            m_unit.fashionControl.setupFashion(fashion);
        foreach (var skill in saved.skills)
        {
            if (skill.index is >= 0 and <= LAST_BAR_SLOT)
                m_unit.skill.equipedSlots[skill.index].setData(skill.id, skill.level, skill.equipSlotIndex);
        }
        m_unit.skill.setSlots(m_unit.skill.equipedSlots);
    }

    private void land()
    {
        if (!isFightingFloor)
            return;
        using var _ = Pooled.take(out ActionUseContext landing);
        landing.setLanding((int)GlobalConfigReader.getInstance().landing_time);
        m_unit.action.forceSetAction(UNIT_ACTION_CHANNEL_TYPE.UACT_ALL, landing, byTemplate: false, originator: null);
    }

    private void offerCurseBottles()
    {
        using var _ = Pooled.takeList(out List<Item> bottles);
        hero.bag.getItemsByType(ITEM_TYPE.IT_CURSEBOTTLE, bottles);
        foreach (var bottle in bottles)
        {
            if (hero.bag.getEmptyQuickUseSlotIndex(bottle.id) is >= 0 and var index)
                hero.bag.setItemQuickUseSlot(index, bottle.id);
        }
    }

    private void addFloorEffects()
    {
        addBuff(m_unit, ARRIVAL_BUFF, level: 1, ARRIVAL_BUFF_TIME, layers: 1);

        var card = SeasonCardInfoReader.getInstance().getItem(hero.charDetailData.card);
        if (card == null)
            debuger.error("没有相关身份的信息 card : {0}", hero.charDetailData.card);
        runCombine(card?.buffCombine);

        if (floor.isHuntingLevel())
            m_unit.buff.tryAdd((uint)floor.weaponBuff.buff, level: 1);
    }

    /// <summary>Guild battles are fought without a character's own growth.</summary>
    private void loadGrowth()
    {
        hero.characterMaxLevel = saved.characterMaxLevel;
        hero.maxDifficult = saved.maxDifficult;
        if (floor.isGuildBattle())
            return;

        hero.guild.load(saved.guildSkills);
        hero.guild.startDuty();
        hero.talent.load((uint)(saved.currentTreeIndex + 1), saved.currentTalentList, saved.yellowTalentList);
        hero.talent.setAllDuty();
        hero.amulet.load(saved.amulets);
        hero.amulet.startDuty();
        hero.chip.load(saved.chips);
        hero.chip.startDuty();
    }

    private void setVitals()
    {
        var attribute = m_unit.attribute;
        attribute.reCalcBaseAttr(isFromBuff: false, useCombine: true);

        // A hero that arrived dead could neither move nor be revived.
        attribute.hp = isRestoring ? Math.Max(1, saved.data.hp) : attribute.getRunAttribute(MAX_HP);
        attribute.mp = isRestoring ? saved.data.mp : (ushort)attribute.getRunAttribute(MAX_MP);
    }

    private void finish()
    {
        m_unit.ability.tryUseSkillCombinByAbility(
            skillInfo: null, ABILITY_TYPE.AT_FLOOR_RATE_USECOMBINE, abilityContext: null, skillContext: null);
        QuestEventModule.getInstance().refresh();
        foreach (var shadow in hero.shadowList)
            battle.unitPool.findActiveObject(shadow)?.asShadow().control.copyEquipFromOwner();
        resetNewMarks();
        battle.floorPassControl.addBattlePlayer(m_unit);
        reportFirstFloors();
    }

    private void runCombine(string? path)
    {
        if (!string.IsNullOrEmpty(path))
            m_unit.skill.useSelfCombine(path, level: 1);
    }

    /// <summary>Adds a buff that comes from the hero. Returns false if it is unknown or the carrier doesn't take it.</summary>
    private bool addBuff(BattleUnit carrier, uint buffID, byte level, int lifeTime, int layers)
    {
        if (BuffReader.getInstance().getItem(buffID) is not { } info)
            return false;
        using var _ = Pooled.take(out SkillUseContext context);
        context.setSelf(m_unit, m_unit);
        var definition = SkillReader.getInstance().getSkillInfoByBuff(info);
        return carrier.buff.tryAdd((int)buffID, level, lifeTime, context, definition, layers, skillOriginID: 0, resetTime: true);
    }

    private BattleUnit? findUnit(Predicate<BattleUnit> isWanted)
    {
        foreach (var unit in battle.unitPool)
        {
            if (isWanted(unit))
                return unit;
        }
        return null;
    }
}
