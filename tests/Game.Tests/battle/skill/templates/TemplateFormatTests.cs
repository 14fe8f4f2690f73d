/*
 * Writes one instance of each concrete subclass of SkillTemplateBase with dumpTemplates and reads
 * them back with parseTemplates, comparing types and order but not field values.
 */
using brav.vrk.battle.logic.skill;
using brav.vrk.battle.logic.skill.templates;

namespace Game.Tests.battle.skill.templates;

public sealed class TemplateFormatTests : GameFixture
{
    [Fact]
    public void Every_template_class_is_found_by_name_and_reads_back_what_it_writes()
    {
        // Reflection includes a new template class without a change here, but CreateInstance
        // throws if the class has no public parameterless constructor.
        List<SkillTemplateBase> templates =
        [
            .. typeof(SkillTemplateBase).Assembly.GetTypes()
                .Where(type => !type.IsAbstract && type.IsSubclassOf(typeof(SkillTemplateBase)))
                .Select(type => (SkillTemplateBase)Activator.CreateInstance(type)!),
        ];
        var header = new SkillHeaderInfo();
        List<SkillTemplateBase> read = [];
        var result = new SkillInfoEx.LoadResult();

        Assert.True(SkillInfoEx.parseTemplates(SkillInfoEx.dumpTemplates(header, templates), ref header, ref read, ref result));

        Assert.Empty(result.failedIndex!);
        Assert.Equal(templates.Select(template => template.GetType()), read.Select(template => template.GetType()));
    }
}
