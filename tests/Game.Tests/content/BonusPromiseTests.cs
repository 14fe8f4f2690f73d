/*
 * Compares what the texts of equipment, talents, buffs and other bonuses promise with what the
 * hero really gains. Most tests build a lazy query of Bonus records, each with a text and two
 * actions, and hand it to verify. That takes the bonus away, reads the hero's State, gives the
 * bonus and reads again; isKept then judges the text line by line. Texts about damage also call
 * for blows on m_dummy, struck with repeatable random numbers. The bonuses of a test share hero,
 * battle and dummy, so takeAway must leave nothing behind that could spoil the next reading.
 */
using System.Globalization;
using System.Numerics;
using System.Text.RegularExpressions;
using brav.core;
using brav.resource;
using brav.vrk.account.season;
using brav.vrk.battle.logic.attribute;
using brav.vrk.battle.logic.equip.etc;
using brav.vrk.battle.logic.room.etc;
using brav.vrk.battle.logic.skill.etc;
using brav.vrk.common.etc;
using brav.vrk.item;
using brav.vrk.mokuai.etc;
using game.ui.uidata.bag;
using game.ui.uidata.handbook;
using LocalServer.Game;
using lumo.math;
using lumo.pyxo;
using static ProtoC;
using static ProtoC.BATTLE_ATTRIBUTE_TYPE;
using Action = System.Action;

namespace Game.Tests.content;

/// <summary>
/// Every source of strength in the sample content must change the attribute that its text names by the amount shown.
/// The tests go through the tables, so they cover new rows by themselves.
/// </summary>
public sealed partial class BonusPromiseTests : ClientFixture
{
    private const int COPPER_RING = 1201;
    private const uint ANY_BLOCK = 1;
    private const uint DUMMY = 198;
    private const string CARD = "VRK/BattleUI/RoleInfo/CardDesc/";

    /// <summary>Stored and shown, but nothing in a battle depends on them.</summary>
    private static readonly BATTLE_ATTRIBUTE_TYPE[] s_idle = [.. Enum.GetValues<BATTLE_ATTRIBUTE_TYPE>().Where(UnreadAttribute.Marks)];

    /// <summary>What descriptions call an attribute, where that isn't its name.</summary>
    private static readonly Dictionary<string, BATTLE_ATTRIBUTE_TYPE> s_otherNames = new()
    {
        ["暴击几率"] = CRIT_RATE,
        ["闪避几率"] = DODGE_RATE,
        ["金币"] = GAIN_GCASH,
        ["经验"] = GAIN_EXP,
    };

    /// <summary>
    /// One generator serves the rolls of pieces, entries and chips alike, so an added roll shifts
    /// the results of those that come after it.
    /// </summary>
    private readonly RandomGenerator m_random = ItemFixture.Random(7);
    private readonly BattleUnit m_dummy;

    public BonusPromiseTests()
    {
        // Each test starts in camp with high base attributes, so a bonus in percent survives
        // rounding down: 5% of 200 is 10, while 5% of 10 would be 0.
        enterCamp();
        hero.attribute.level = 30;
        hero.asHero().charDetailData.baseAttrData = new() { strength = 200, agile = 200, intellect = 200, physique = 200 };
        wear(EQUIP_SLOT_TYPE.EST_MAIN_WEAPON, createPiece(SampleItems.WardenSword));
        m_dummy = spawn(DUMMY, new VInt3(0, 0, -2), CAMP_TYPE.CT_MONSTER);
    }

    /// <summary>
    /// The entry is rolled once and used for both the text and the ring, so both speak of the same
    /// numbers. The comparison is with a bare ring of the same kind, not with an empty finger.
    /// </summary>
    [Fact]
    public void Rolled_attributes() => verify(
        from row in rows(ItemGenerateAttrReader.getInstance())
        from detail in row.detailList
        let entry = roll(detail)
        select new Bonus(
            $"attribute {row.name}", BagUIUtils.getEquipEntryString(entry), () => wearRing(equip => add(equip, entry)), () => wearRing()));

    /// <summary>
    /// An affix shares its id with the row of rolled attributes that supplies its data. The amounts
    /// in the text are those that getValues gives for the ring at levels 1 and 3.
    /// </summary>
    [Fact]
    public void Affixes() => verify(
        from row in rows(AffixLevelReader.getInstance())
        from level in new byte[] { 1, 3 }
        let affix = new EquipAffix { affixID = row.id, level = level, data = roll(ItemGenerateAttrReader.getInstance().getItem(row.id)!.detailList[0]) }
        let values = AffixLevelReader.getInstance().getValues(row.id, createPiece(COPPER_RING), level).ToArray()
        select new Bonus(
            $"affix {row.id} of level {level}", BagUIUtils.getAffixString(affix, values[0], values[1], BagUIUtils.PLAIN_RATE),
            () => wearRing(equip => equip.randomAffixList.Add(affix)), () => wearRing()));

    /// <summary>
    /// Compares with one piece fewer, so that the effects of smaller sets are in both readings and
    /// cancel out: for an effect of 4 pieces, 3 are read first, then 4.
    /// </summary>
    [Fact]
    public void Suits() => verify(
        from suit in rows(SuitReader.getInstance())
        from effect in suit.effectList
        from detail in BagUIUtils.getAttrDetailList(effect.effectID)!
        select new Bonus(
            $"{effect.count} pieces of suit {suit.id}", BagUIUtils.getRandomAttrString(detail),
            () => wearSuit(suit, effect.count), () => wearSuit(suit, effect.count - 1)));

    /// <summary>
    /// Loading an empty list takes the talent away. readWith calls setAllDuty after either action,
    /// which is why neither does so itself.
    /// </summary>
    [Fact]
    public void Talents() => verify(
        from tree in TalentTreeInfoReader.getInstance().getAllTrees()
        from node in tree.talents
        let talent = TalentInfoReader.getInstance().getItem(node.talentID)!
        from level in talent.levelList
        select new Bonus(
            $"talent {talent.id} of level {level.level}", describe(level.descID, level.value, level.attributes),
            () => hero.asHero().talent.load(tree.id, [new() { treeID = tree.id, talentID = talent.id, level = level.level }], []),
            () => hero.asHero().talent.load(tree.id, [], [])));

    /// <summary>
    /// A level is measured against the one before it, so its text has to name the step and not the
    /// sum. Skipping the first row also ensures that there is one before.
    /// </summary>
    [Fact]
    public void Handbook() => verify(
        from level in rows(HandBookLevelReader.getInstance()).Skip(1) // everybody has the first one
        select new Bonus(
            $"handbook level {level.id}", describe(level.descID, level.value, level.attributes),
            () => reach(level.id), () => reach(level.id - 1)));

    /// <summary>
    /// Unlike in the handbook, each level is measured against level 0, so its text has to name the
    /// total.
    /// </summary>
    [Fact]
    public void Guild_skills() => verify(
        from skill in rows(GuildSkillDetailInfoReader.getInstance())
        from level in skill.levelList
        select new Bonus(
            $"guild skill {skill.id} of level {level.level}", describe(level.descID, level.value, level.attributes),
            () => learn(skill.id, level.level), () => learn(skill.id, 0)));

    /// <summary>
    /// The attributes are rolled once, when the block is built, so the text and the hero get the
    /// same ones. Levels 1 and 9 show whether both count the growth alike.
    /// </summary>
    [Fact]
    public void Blocks() => verify(
        from row in rows(MokuaiGenerateReader.getInstance())
        from level in new byte[] { 1, 9 }
        let block = new Mokuai
        {
            id = ANY_BLOCK,
            uuid = "block",
            level = level,
            attrs =
            [
                .. from part in row.attrs
                   let kind = ItemGenerateAttrReader.getInstance().getItem(part.equipGenerateAttrID)!
                   select new MokuaiAttr { generateID = row.id, active = 1, attr = Mokuai.genEquipEntry(kind.detailList[0], m_random), grow = part.grow },
            ],
        }
        select new Bonus(
            $"block attribute {row.id} at level {level}", BagUIUtils.getMokuaiAttr(block.attrs, level, useBBCode: false),
            () => hero.asHero().mopan.setMokuai(block, 2, 2), () => hero.asHero().mopan.unsetMokuai(2, 2)));

    /// <summary>
    /// The rolled attributes give way to a fixed one, so the first line of the text is known and
    /// the rest comes from the table for the level. Levels are counted from 1 up to the number of
    /// rows.
    /// </summary>
    [Fact]
    public void Amulets() => verify(
        from kind in rows(ItemReader.getInstance())
        where kind.type == (byte)ITEM_TYPE.IT_AMULET
        from level in Enumerable.Range(1, AmuletLevelInfoReader.getInstance().getAllItem().Count)
        let amulet = createWorn(kind, level, static body => body.amulet.attrs = [new() { type = (byte)LUCKY, value = 3 }])
        select new Bonus(
            $"amulet {kind.id} of level {level}", BagUIUtils.getAttrDesc((byte)LUCKY, 3) + "\n" + AmuletLevelAttrInfoReader.getInstance().getAttrDescByItemID(kind.id, level),
            () => putOnAmulet(amulet), () => putOnAmulet(null)));

    /// <summary>
    /// Which attributes a chip gets is left to chance, so nine are made for each kind and level,
    /// and one is kept for each attrAffixID that turned up.
    /// </summary>
    [Fact]
    public void Chips() => verify(
        from kind in rows(ItemReader.getInstance())
        where kind.type == (byte)ITEM_TYPE.IT_CHIP
        from level in rows(ChipLevelInfoReader.getInstance())
        from attribute in Enumerable.Range(0, 9).Select(_ => createWorn(kind, (int)level.id)).DistinctBy(static chip => chip.body.chip.attrAffixID)
        let types = attribute.body.chip.attrTypes
        select new Bonus(
            $"chip {kind.id} of level {level.id}",
            string.Join('\n', types.Select(type => BagUIUtils.getAttrDesc(type, ChipAttrInfoReader.getInstance().getAttrValue(level.id, type)))),
            () => putOnChips([attribute]), () => putOnChips([])));

    /// <summary>
    /// Each slot gets a chip in the colour that the link needs. The chips' own attributes are
    /// emptied, which leaves the link as the source of the gain.
    /// </summary>
    [Fact]
    public void Linked_chips() => verify(
        from combo in rows(ChipComboInfoReader.getInstance())
        from detail in ComboAbilityInfoReader.getInstance().getItem((uint)combo.relateLinkID)!.linkLevelDetail
        let chips = Enumerable.Range(0, UnitChipControl.SLOT_COUNT)
            .Select(slot => createWorn(getChipKind(getColor(combo, slot)), (int)detail.level, static body => body.chip.attrTypes = [], slot)).ToList()
        select new Bonus(
            $"chip link {combo.id} of level {detail.level}", AmuletUIUtils.getAbilityText(detail), () => putOnChips(chips), () => putOnChips([])));

    [Fact]
    public void Clothes() => verify(
        from row in rows(FashionReader.getInstance())
        from attribute in row.attributes
        let slot = (FASHION_SLOT_TYPE)row.slotTypes[0]
        select new Bonus(
            $"fashion {row.id}", BagUIUtils.getAttrDesc(attribute.attributeType, attribute.attributeValue),
            () => hero.fashionControl.setupFashion(new(slot) { fashionID = (int)row.id }), () => hero.fashionControl.setupFashion(new(slot))));

    [Fact]
    public void Compass_patterns() => verify(
        from pattern in rows(TaoismCompassOuterReader.getInstance()).Concat(
            rows(GuildBattleTaoismCompassOuterReader.getInstance()).Select(static row => TaoismCompassOuterReader.getInstance().getGuildBattleItem(row.id)!))
        select new Bonus(
            $"compass pattern {pattern.id}", pattern.getDesc(hero),
            () => hero.buff.tryAdd(pattern.buffID, level: 1), () => hero.buff.forceStopBuff(pattern.buffID),
            isForSummons: true));

    /// <summary>
    /// Each buff is tried with each main weapon. If the weapon isn't of the helped type, the text
    /// is empty, and isKept then demands that no attribute changes. takeAway also puts the weapon
    /// into the hand; since verify calls it first, it is there for both readings.
    /// </summary>
    [Fact]
    public void Weapons_of_the_day() => verify(
        from blade in rows(HuntingRandomInfoReader.getInstance()).Select(static day => day.weaponBuff).DistinctBy(static blade => blade.buff)
        from rule in rows(EquipGeneraterRuleReader.getInstance()).Where(static rule => rule.slot1.Contains((byte)EQUIP_SLOT_TYPE.EST_MAIN_WEAPON)).DistinctBy(static rule => rule.itemID)
        let isHelped = ItemReader.getInstance().getItem(rule.itemID)!.body.equip.type == blade.weaponType
        select new Bonus(
            $"buff {blade.buff} with weapon {rule.itemID}", isHelped ? BagUIUtils.getBuffDesc((int)blade.buff) : "",
            () => hero.buff.tryAdd((uint)blade.buff, level: 1),
            () =>
            {
                hero.buff.close();
                wear(EQUIP_SLOT_TYPE.EST_MAIN_WEAPON, createPiece((int)rule.itemID));
            },
            isForSummons: true));

    /// <summary>The text is that of the buff, of the curse that it is, or of the ability that adds its layers.</summary>
    [Fact]
    public void Buffs_that_add_damage() => verify(
        from buff in rows(BuffReader.getInstance())
        let texts = new[]
        {
            buff.desc, CurseBuffReader.getInstance().getItem(buff.id)?.desc, rows(AbilityReader.getInstance()).FirstOrDefault(ability => ability.name == buff.name)?.desc,
        }
        let promise = texts.Select(static text => MoreDamage().Match(text?.getText() ?? "")).FirstOrDefault(static match => match.Success)
        where promise != null
        from layers in new[] { 1, (int)buff.maxLayer }.Distinct()
        select new Bonus(
            $"{layers} layers of buff {buff.name}", $"伤害提升{promise.Groups[layers == 1 ? "each" : "most"].Value}%",
            () =>
            {
                // A text such as "后伤害提升5%，最多25%" promises 5 for one layer and 25 for the full
                // number, which is reached by adding the layers one by one.
                for (var layer = 0; layer < layers; layer++)
                    hero.buff.tryAdd(buff.id, level: 1);
            },
            () => hero.buff.forceStopBuff(buff.id),
            isForSummons: true));

    [Fact]
    public void Buffs_change_only_what_counts_and_enough_to_be_seen()
    {
        List<string> broken = [];
        foreach (BuffInfo buff in rows(BuffReader.getInstance()))
        {
            State before = readWith(static () => { }) with { blows = strike(hero) };
            State after = readWith(() => hero.buff.tryAdd(buff.id, level: 1)) with { blows = strike(hero) };
            hero.buff.forceStopBuff(buff.id);
            // The percentage for the hero's own hits is declared apart from the one for its summons.
            if (after.values[(int)FAITH] is > 0 and var percent && !isKept($"伤害提升{percent}%", before, after))
                broken.Add($"buff {buff.name}: summons gain {percent}%, but their hero does not");
            // Reports a change to an idle attribute, and one so small that the player would read 0
            // or 0%.
            broken.AddRange(
                from row in rows(AttributeSortInfoReader.getInstance())
                let type = row.attributeName
                let change = after.values[type] - before.values[type]
                where change != 0
                where s_idle.Contains((BATTLE_ATTRIBUTE_TYPE)type) || BagUIUtils.getBattleAttributeString(type, (int)change).TrimEnd('%') == "0"
                select $"buff {buff.name}: {(BATTLE_ATTRIBUTE_TYPE)type} {change}");
        }
        Assert.True(broken.Count == 0, string.Join('\n', broken));
    }

    [Fact]
    public void Season_cards()
    {
        foreach (byte card in new[] { SeasonCardUtils.APPRENTICE, SeasonCardUtils.TWILIGHT, SeasonCardUtils.GHOST })
        {
            arrange(player => new SeasonPass(player).GrantCard(card));
            goToFloor(1);
            point(centreOf(node(CARD + "Sprite")));
            Assert.Equal($"金币增加{run(GAIN_GCASH)}%\n经验增加{run(GAIN_EXP)}%", text(CARD + "Tip/info"));
            point(default, isDown: false);
            goHome();
        }

        static long run(BATTLE_ATTRIBUTE_TYPE type) => hero.attribute.getRunAttribute(type);
    }

    /// <summary>A spell adds shares of the weapon's damage and of intellect to the number in its text.</summary>
    [Fact]
    public void Spell_texts_name_the_shares()
    {
        // A list of attribute types is followed directly by the list of their values, hence list +
        // 1. A list without a type at index 0 is skipped.
        foreach (SkillInfo skill in rows(SkillReader.getInstance()).Select(static row => row.getInfo()))
            foreach (SkillParamInfo damage in skill.descIDList.Select(static id => SkillParamReader.getInstance().getItem((uint)id)!))
                foreach (int list in new[] { SkillParamInfo.FIRST_USER_SHARE, SkillParamInfo.SECOND_USER_SHARE })
                    if (damage.getAttributeType(list, 0) != null)
                        Assert.Contains($"+{damage.getValue(list + 1, 0)}%", skill.desc.getText());
    }

    private static IEnumerable<T> rows<R, T, K>(DataReader_<R, T, K> reader)
        where R : IModule, new()
        where T : class, Packable
        where K : unmanaged, IBinaryInteger<K> => reader.getAllItem().Values;

    private static string describe(uint descID, int value, List<uint> attributes)
    {
        var summary = new BonusSummary(joinsRanges: true);
        summary.add(descID, value, attributes);
        return string.Join('\n', summary.getLines());
    }

    /// <summary>Compares what each bonus says with what it does.</summary>
    private void verify(IEnumerable<Bonus> bonuses)
    {
        List<string> broken = [];
        foreach (Bonus bonus in bonuses)
        {
            // Strikes are needed just for lines that isKept reads as damage, and those contain
            // this word. Other bonuses keep empty lists.
            bool isAboutDamage = bonus.text.Contains("伤害");
            // takeAway comes first to bring the hero to the starting state, and again at the end
            // so that the next bonus doesn't build on this one.
            State before = readWith(bonus.takeAway) with { blows = isAboutDamage ? strike(bonus.isForSummons) : [] };
            State after = readWith(bonus.give) with { blows = isAboutDamage ? strike(bonus.isForSummons) : [] };
            broken.AddRange(bonus.text.Split('\n').Where(line => !isKept(line, before, after)).Select(line => $"{bonus.source}: {line}"));
            bonus.takeAway();
        }
        Assert.True(broken.Count == 0, string.Join('\n', broken));
    }

    private static State readWith(Action change)
    {
        change();
        hero.asHero().talent.setAllDuty();
        runSeconds(0.2f); // buffs take effect in a later frame
        return read();
    }

    /// <summary>
    /// The arrays are indexed by the number of the attribute, from 0 to COUNT - 1. The last part
    /// joins three numbers, for buffs, abilities and added skill levels; isKept just looks at
    /// whether that string changed.
    /// </summary>
    private static State read()
    {
        BATTLE_ATTRIBUTE_TYPE[] types = [.. Enumerable.Range(0, (int)COUNT).Select(static type => (BATTLE_ATTRIBUTE_TYPE)type)];
        long[] values = [.. types.Select(hero.attribute.getRunAttribute)];
        // Worn pieces bring armour of their own. Without this, putting on one more piece of a suit
        // would look like a gain in armour.
        foreach (Item item in hero.equip.items)
            values[(int)ARMOR] -= item.getGenerateInfo().armor;
        return new(
            values,
            [.. types.Select(static type => hero.attribute.calTurnValue(type, byte.MaxValue))],
            string.Join(',', hero.buff.getBuffs().Count, hero.ability.ability.Count,
                SkillReader.getInstance().getAllItem().Values.Sum(static skill => hero.skill.getSkillEnhanceLevel(skill.getInfo().id))));
    }

    /// <summary>
    /// Gives 3 numbers for the hero alone and 9 with both summons. Both readings must use the same
    /// choice, as isKept compares them place by place.
    /// </summary>
    private long[] strike(bool withSummons) => withSummons
        ? [.. strike(hero), .. strikeAsSummon("skill/shot/lamp_shadow"), .. strikeAsSummon("skill/shot/spirit_wolf")]
        : strike(hero);

    private long[] strikeAsSummon(string script)
    {
        // The pool is copied before and after, and the difference is the newcomer. Single throws
        // unless exactly one new shadow or monster appears; other new units are passed over.
        BattleUnit[] others = [.. battle.unitPool];
        hero.skill.useSelfCombine(script, level: 1);
        runSeconds(0.2f);
        BattleUnit[] all = [.. battle.unitPool];
        BattleUnit summoned = all.Except(others).Single(static unit => unit.isShadow() || unit.isMonster());
        long[] blows = strike(summoned);
        summoned.action.forceDead(0, Handle.INVALID);
        runSeconds(0.2f);
        return blows;
    }

    /// <summary>Returns what a weapon, a burning weapon and a spell do. They roll the same numbers each time.</summary>
    private long[] strike(BattleUnit unit)
    {
        return [hit("skill/hit/slash", fire: 0), hit("skill/hit/slash", fire: 500), hit("skill/hit/lightning", fire: 0)];

        // Returns the health that the dummy loses. It is filled up first, and the loss is read
        // without a step in between, so just what the script does at once counts.
        long hit(string script, int fire)
        {
            // Equal least and greatest fire damage leaves no spread. The same amounts are taken
            // off again below, so the unit ends as it began.
            unit.attribute.setAttrChange(FLAME_MIN_DMG, fire, 0);
            unit.attribute.setAttrChange(FLAME_MAX_DMG, fire, 0);
            m_dummy.attribute.hp = (uint)m_dummy.attribute.getTotalHp();
            battle.replaceRandomGenerator(offset: 0);
            var context = new SkillUseContext();
            context.setTarget(unit, m_dummy, unit);
            unit.skill.useSkillCombine(script, context, currentSkill: null, level: 1);
            battle.restoreRandomGenerator();
            unit.attribute.setAttrChange(FLAME_MIN_DMG, -fire, 0);
            unit.attribute.setAttrChange(FLAME_MAX_DMG, -fire, 0);
            return m_dummy.attribute.getTotalHp() - m_dummy.attribute.hp;
        }
    }

    /// <summary>
    /// Decides by what the line says: nothing, an open range, a mere topic, damage, or a named
    /// attribute. Apart from the first two, a line that can't be tied to an amount passes as soon
    /// as something changed.
    /// </summary>
    private static bool isKept(string line, State before, State after)
    {
        bool hasNewValues = !before.values.AsSpan().SequenceEqual(after.values);
        bool hasEffect = hasNewValues || before.others != after.others;
        if (line == "")
            return !hasNewValues;
        if (line.Contains('→'))
            return false; // a range, of which the bonus only gives the least value
        // From "力量 +3 ~ 5" the pattern takes the name 力量, low 3 and high 5; "力量提升5%" gives low 5
        // and the unit %.
        if (Promise().Match(line) is not { Success: true } promise)
            return hasEffect; // says only what it is about

        string name = promise.Groups["name"].Value;
        string unit = promise.Groups["unit"].Value;
        if (name is "伤害" or "所有伤害")
        {
            int percent = int.Parse(promise.Groups["low"].Value, CultureInfo.InvariantCulture);
            // Has to match exactly after rounding down: a hit of 57 with 10 percent more must do
            // 57 * 110 / 100 = 62.
            return after.blows.SequenceEqual(before.blows.Select(damage => damage * (100 + percent) / 100));
        }
        // Several rows can fit a name. The low and the high amount of a range are each looked up
        // among them and may be met by different rows.
        List<AttributeSortInfo> named = [.. rows(AttributeSortInfoReader.getInstance())
            .Where(row => row.CHN_name.getText() == name || (s_otherNames.TryGetValue(name, out var other) && row.attributeName == (byte)other))];
        if (named.Count == 0)
            return hasEffect;
        return isGiven(promise.Groups["low"].Value) && (!promise.Groups["high"].Success || isGiven(promise.Groups["high"].Value));

        bool isGiven(string amount) => named.Exists(row =>
        {
            byte type = row.attributeName;
            if (s_idle.Contains((BATTLE_ATTRIBUTE_TYPE)type))
                return false;
            long old = before.values[type];
            // What grew through another attribute doesn't count. From 100 to 130, with the
            // converted part going from 10 to 20, the gain is 20.
            long gained = after.values[type] - old - (after.converted[type] - before.converted[type]);
            // A percentage on an attribute that isn't one itself means a share of its old value:
            // 5% of 200 must give 10. The check for more than 0 keeps a share that rounds to 0
            // from passing. Otherwise the gain has to read just as the game would show it.
            return row.isPercent == 0 && unit == "%"
                ? gained > 0 && gained == old * int.Parse(amount, CultureInfo.InvariantCulture) / 100
                : BagUIUtils.getBattleAttributeString(type, (int)gained) == amount + unit;
        });
    }

    /// <summary>An attribute, and an amount or a range.</summary>
    [GeneratedRegex(@"(?<name>[^\s：，时+]+?)\s*(\+|提高|提升|增加)?\s*(?<low>\d[\d.]*)(?<unit>%?)(\s*~\s*(?<high>\d[\d.]*)%?)?$")]
    private static partial Regex Promise();

    /// <summary>More damage of every kind, for each layer and at most.</summary>
    [GeneratedRegex(@"(?<=[：后])伤害(提升|\+)(?<each>\d+)%(.*最多(?<most>\d+)%)?")]
    private static partial Regex MoreDamage();

    /// <summary>
    /// A null item empties the slot. setDuty comes second, so it works with the new equipment.
    /// </summary>
    private static void wear(EQUIP_SLOT_TYPE slot, Item? item)
    {
        hero.equip.setItem(slot, item);
        hero.attribute.setDuty();
    }

    /// <summary>Returns the colour that a chip slot needs. Colours that change from slot to slot are the link of all others.</summary>
    private static int getColor(ChipComboInfo combo, int slot) => combo.color1 < 0 ? slot % 2 : slot < 3 ? combo.color1 : combo.color2;

    private static ItemInfo getChipKind(int color) => rows(ItemReader.getInstance())
        .First(kind => kind.type == (byte)ITEM_TYPE.IT_CHIP && kind.body.chip.chipColor == color);

    /// <summary>
    /// The experience that a level needs stands in the row of the level before, so level 2 loads
    /// needExp of row 1. Without such a row it is 0.
    /// </summary>
    private static void reach(uint handbookLevel) =>
        hero.asHero().handbook.load(HandBookLevelReader.getInstance().getItem(handbookLevel - 1)?.needExp ?? 0);

    /// <summary>
    /// Loads a list with this skill alone. Both numbers are cut to a byte, so they must stay below
    /// 256.
    /// </summary>
    private static void learn(uint skill, uint level)
    {
        hero.asHero().guild.load([new() { skillIndex = (byte)skill, level = (byte)level }]);
        hero.asHero().guild.startDuty();
    }

    private static void putOnAmulet(Item? amulet)
    {
        hero.asHero().amulet.updateSingleAmulet(0, amulet);
        hero.asHero().amulet.startDuty();
    }

    private static void putOnChips(List<Item> chips)
    {
        hero.asHero().chip.load(chips);
        hero.asHero().chip.startDuty();
    }

    private void wearRing(Action<Item.BODY.Equip>? add = null)
    {
        // The ring is changed before it is put on, so that setDuty in wear already counts the
        // addition.
        Item ring = createPiece(COPPER_RING);
        add?.Invoke(ring.body.equip);
        wear(EQUIP_SLOT_TYPE.EST_RINGONE, ring);
    }

    /// <summary>Abilities go with the preset ones, because a curse would add to their amounts.</summary>
    private static void add(Item.BODY.Equip equip, EquipEntry entry)
    {
        if (entry.detailType == (byte)EQUIP_DETAIL_TYPE.EDT_ABILITY)
            equip.presetAbilitytList.Add(new() { abilityID = (uint)entry.body.ability.abilityID, level = entry.body.ability.level });
        else
            equip.curseEquipEntryList.Add(entry);
    }

    private void wearSuit(SuitInfo suit, int count)
    {
        foreach (var (index, id) in suit.equipList.Index())
        {
            // Slots of pieces beyond count are emptied, which removes what an earlier, larger call
            // left there.
            Item piece = createPiece((int)id);
            wear(hero.equip.getEquipSlotTypeList(piece)![0], index < count ? piece : null);
        }
    }

    private EquipEntry roll(ItemGenerateAttrDetail detail)
    {
        var entry = new EquipEntry();
        entry.gen(createPiece(COPPER_RING), detail, m_random);
        return entry;
    }

    /// <summary>Creates a piece that gives nothing but its damage or armour.</summary>
    private Item createPiece(int itemID)
    {
        Item item = ItemManager.createItem(itemID, m_random)!;
        Item.BODY.Equip made = item.body.equip;
        // Leaves out the rolled and preset attributes that createItem may have added, which would
        // blur the comparison.
        item.body.equip = new() { generateID = made.generateID, level = made.level, damageList = made.damageList };
        return item;
    }

    private Item createWorn(ItemInfo kind, int level, Action<Item.BODY>? change = null, int slot = 0)
    {
        Item item = ItemManager.createAmuletChipItem((int)kind.id, (byte)level, m_random)!;
        item.pos = (ushort)slot;
        // Runs last, so that it overrides what was rolled.
        change?.Invoke(item.body);
        return item;
    }

    /// <param name="values">The attributes, without the armour that pieces have by themselves.</param>
    /// <param name="converted">How much of each attribute comes from others, such as health from physique.</param>
    /// <param name="others">Counts what else a bonus can give.</param>
    private sealed record State(long[] values, long[] converted, string others)
    {
        /// <summary>
        /// Set through a with expression, after the attributes are read. Records compare arrays by
        /// reference, so isKept compares the contents itself.
        /// </summary>
        public long[] blows { get; init; } = [];
    }

    /// <param name="text">What the player reads.</param>
    /// <param name="isForSummons">Whether those that the hero summons gain as much.</param>
    private sealed record Bonus(string source, string text, Action give, Action takeAway, bool isForSummons = false);
}
