using brav.vrk.battle.logic.skill.templates;

public static partial class ProtoC
{
    /// <summary>
    /// What a template does to each unit that it reaches, by the unit's camp relation: it runs another template
    /// of the skill on the unit, or starts a script. Neutral units are treated as enemies.
    /// </summary>
    [Record]
    public partial class UnitFilter
    {
        public const byte COMBINE = 0;
        public const byte TEMPLATE = 1;

        public bool useConfig; // also start the scripts of the skill's table row
        public byte type = TEMPLATE;
        [Body(nameof(type))] public BODY body = new() { template = new() };

        /// <summary>Returns the script path for a relation, or an empty string.</summary>
        public string getCombinPath(CAMP_RELATION_TYPE relation)
        {
            BODY.Combine combine = body.combine;
            return choose(relation, combine.templateOnSelf, combine.templateOnAlly, combine.templateOnEnemy) ?? "";
        }

        /// <summary>Returns the template index for a relation, or -1.</summary>
        public int getTemplate(CAMP_RELATION_TYPE relation)
        {
            assertKnown(relation);
            BODY.Template template = body.template;
            return choose(relation, template.templateOnSelf, template.templateOnAlly, template.templateOnEnemy);
        }

        private static void assertKnown(CAMP_RELATION_TYPE relation) =>
            debuger.assert(relation <= CAMP_RELATION_TYPE.CRT_ENEMY, $"unknown relation {relation}");

        private static T? choose<T>(CAMP_RELATION_TYPE relation, T onSelf, T onAlly, T onEnemy) => relation switch
        {
            CAMP_RELATION_TYPE.CRT_SELF => onSelf,
            CAMP_RELATION_TYPE.CRT_ALLY => onAlly,
            CAMP_RELATION_TYPE.CRT_NEUTRAL or CAMP_RELATION_TYPE.CRT_ENEMY => onEnemy,
            _ => default,
        };

        public partial class BODY
        {
            [Case(COMBINE)] public Combine combine;
            [Case(TEMPLATE)] public Template template;

            [Record]
            public partial class Combine
            {
                public string templateOnEnemy = "";
                public string templateOnAlly = "";
                public string templateOnSelf = "";
                public string templateOnWall = "";
            }

            [Record]
            public partial class Template
            {
                [TemplateIndex] public int templateOnEnemy = NONE;
                [TemplateIndex] public int templateOnAlly = NONE;
                [TemplateIndex] public int templateOnSelf = NONE;
                [TemplateIndex] public int templateOnWall = NONE;

                internal const int NONE = -1;
            }
        }
    }
}
