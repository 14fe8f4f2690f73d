/*
 * Checks how skill definitions are written, read, rejected and looked up, and that a running skill
 * survives saving. sample supplies two templates, the second with components, and the tests send
 * them through the editor's files (editorSave, editorLoad) or through raw bytes (dumpTemplates,
 * parseTemplates). put offers such bytes as a resource with a matching row, so that SkillReader
 * can find them by id or by path.
 */
using brav.vrk.battle.logic.skill;
using brav.vrk.battle.logic.skill.components;
using brav.vrk.battle.logic.skill.etc;
using brav.vrk.battle.logic.skill.templates;
using static ProtoC;

namespace Game.Tests.battle.skill;

/// <summary>Binary definition files, their JSON companions, and the lookup of definitions.</summary>
public sealed class SkillDefinitionTests : SkillFixture
{
    private const ushort SKILL = 8;

    private readonly string file;

    public SkillDefinitionTests() => file = Path.Combine(folder, "fire.bytes");

    /// <summary>Otherwise a missing registration would only show when a skill uses the class.</summary>
    [Fact]
    public void Every_template_and_component_is_known_by_name()
    {
        // Covers only the assembly of SkillTemplateBase, so the probes of the tests need no
        // registration. The key is the full type name, and Assert.IsType rejects a base class
        // returned in place of the class itself.
        IEnumerable<Type> classes = typeof(SkillTemplateBase).Assembly.GetTypes().Where(type => !type.IsAbstract);
        Assert.All(classes.Where(type => type.IsAssignableTo(typeof(SkillTemplateBase))), type => Assert.IsType(type, SkillClasses.createTemplate(type.FullName!)));
        Assert.All(classes.Where(type => type.IsAssignableTo(typeof(SkillComponent))), type => Assert.IsType(type, SkillClasses.createComponent(type.FullName!)));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_definition_is_read_back_as_it_was_written(bool fromCompanion)
    {
        SkillInfoEx.editorSave(file, new SkillHeaderInfo { maxTime = 500 }, sample());
        Assert.True(File.Exists(Path.Combine(folder, "fires_jt.json")));
        if (!fromCompanion)
            File.Delete(Path.Combine(folder, "fires_jt.json"));

        // The result must be the same with both files present and with the binary file alone.
        var (result, read) = load();

        Assert.Equal((SkillInfoEx.LoadResult.LOADED, 0), (result.code, result.failedIndex!.Count));
        // The templates keep the order of the file: WeightLogic stays second although it starts at
        // 132 and the first one at 600.
        var weight = Assert.IsType<WeightLogic>(read[1]);
        Assert.Equal((1, 132, 400, SKILL_TARGET.ST_TARGET, 1), (weight.active, weight.time, weight.length, weight.target, weight.index));
        Assert.Equal([new WeightItem { weight = 3, index = 0 }], weight.weightList);
        Assert.Equal("paced", Assert.IsType<Loger>(weight.m_components![0]).info);
        Assert.Equal(200, Assert.IsType<Metronome>(weight.m_components[1]).body.interval.interval);
        // A template without components may come back with null or with an empty list.
        Assert.Empty(read[0].m_components ?? []);
    }

    [Theory]
    [InlineData(0, 6, false, 0)] // a wrong header length
    [InlineData(14, 'x', false, 0)] // no such template
    [InlineData(75, 1, true, 1)] // an unknown component
    public void A_damaged_definition_is_rejected_or_loses_its_bad_component(int place, byte value, bool isRead, int failed)
    {
        byte[] content = SkillInfoEx.dumpTemplates(new SkillHeaderInfo(), sample());
        // The places are fixed offsets into the bytes that dumpTemplates writes for sample, so a
        // change to sample or to the format can move them onto another field.
        content[place] = value;
        var header = new SkillHeaderInfo();
        List<SkillTemplateBase> templates = [];
        var result = new SkillInfoEx.LoadResult();

        Assert.Equal(isRead, SkillInfoEx.parseTemplates(content, ref header, ref templates, ref result));
        // Only a bad component is listed as failed, and the definition is still read. A bad header
        // or template makes parsing return false with nothing listed.
        Assert.Equal(failed, result.failedIndex!.Count);
        if (!isRead)
            Assert.Throws<Exception>(() => put(content).getTemplates());
    }

    [Fact]
    public void Definitions_are_found_by_id_and_by_path()
    {
        SkillInfoEx skill = put(SkillInfoEx.dumpTemplates(new SkillHeaderInfo(), sample()));
        Assert.Equal(2, skill.getTemplates()!.Count);
        SkillInfoEx script = SkillReader.getInstance().getSkillInfoByPath("skill/sample", SKILL_TYPE.ST_COMBINE);
        // The same path and type give the same instance, so templates set on it are seen by later
        // lookups. The type is part of the key: ST_AI gives another instance.
        Assert.Same(script, SkillReader.getInstance().getSkillInfoByPath("skill/sample", SKILL_TYPE.ST_COMBINE));
        Assert.NotSame(script, SkillReader.getInstance().getSkillInfoByPath("skill/sample", SKILL_TYPE.ST_AI));
        Assert.Equal(2, script.getTemplates()!.Count);
    }

    [Fact]
    public void A_loaded_skill_continues_where_it_was_saved()
    {
        SkillInfoEx info = put(SkillInfoEx.dumpTemplates(new SkillHeaderInfo(), sample()));
        Skill skill = battle.skillPool.addSkillBySkillSlot(info, aimed(), 3)!;
        // Two frames of 66 ms reach 132, where the WeightLogic of sample starts, and its end at
        // 532 is still ahead. The saved state thus belongs to a skill under way.
        step(2);

        Battle loaded = load(save(battle));
        Skill again = loaded.skillPool.findActiveObject(skill.handle)!;
        step(battle, 2);
        step(loaded, 2);

        Assert.Equal((3, skill.getTime()), (again.getLevel(), again.getTime()));
        // Comparing whole saves after the same number of steps also catches differences outside
        // the skill's level and time.
        Assert.Equal(save(battle), save(loaded));
    }

    private static List<SkillTemplateBase> sample() =>
    [
        new SkipFrameLogic { time = 600, length = 66 },
        new WeightLogic
        {
            active = 1,
            index = 1,
            time = 132,
            length = 400,
            target = SKILL_TARGET.ST_TARGET,
            weightList = [new WeightItem { weight = 3, index = 0 }],
            m_components = [new Loger { info = "paced" }, new Metronome { type = 2, body = { interval = new() { interval = 200 } } }],
        },
    ];

    private (SkillInfoEx.LoadResult, List<SkillTemplateBase>) load()
    {
        var header = new SkillHeaderInfo();
        List<SkillTemplateBase> templates = [];
        // The tuple is built from left to right, so templates is read after editorLoad and is
        // right even if the call has replaced the list through ref.
        return (SkillInfoEx.editorLoad(file, ref header, ref templates), templates);
    }

    private SkillInfoEx put(byte[] content)
    {
        // The resource name has the prefix "Data/", which the row's templatePath leaves out.
        PutResource("Data/skill/sample", content);
        Put(new SkillInfo { id = SKILL, name = new LangText(), desc = new LangText(), templatePath = "skill/sample" });
        return SkillReader.getInstance().getItem(SKILL)!;
    }
}
