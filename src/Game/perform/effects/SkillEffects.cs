using brav.vrk.battle.logic.skill;
using brav.vrk.battle.logic.skill.etc;
using brav.vrk.battle.logic.skill.templates;
using brav.vrk.battle.perform.skill.templates;

namespace brav.vrk.battle.perform.common;

/// <summary>Knows which effects skills play, so that the first hit on a floor doesn't have to wait for its bundle.</summary>
public static class SkillEffects
{
    /// <summary>Loads the effects of all skills, those of their hits and of the scripts that they start.</summary>
    public static void preload(Perform_ResourceControl resources)
    {
        var seen = new HashSet<string>();
        foreach (SkillInfoEx skill in SkillReader.getInstance().getAllItem().Values)
        {
            SkillInfo info = skill.getInfo();
            foreach (string script in (string[])[info.templatePath, info.templateOnEnemy, info.templateOnAlly])
                preloadScript(resources, script, seen);
        }
    }

    private static void preloadScript(Perform_ResourceControl resources, string path, HashSet<string> seen)
    {
        if (!string.IsNullOrEmpty(path) && seen.Add(path))
            preload(resources, SkillReader.getInstance().getSkillInfoByPath(path, SKILL_TYPE.ST_COMBINE).getTemplates(), seen);
    }

    private static void preload(Perform_ResourceControl resources, List<SkillTemplateBase>? templates, HashSet<string> seen)
    {
        foreach (SkillTemplateBase template in templates ?? [])
        {
            if (template is UseSkillCombineLogic script)
                preloadScript(resources, script.template, seen);
            else if (template is PlayParticle effect && seen.Add(effect.assetPath))
                resources.preload(effect.assetPath);
        }
    }
}
