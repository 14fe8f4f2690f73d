/// <summary>The texts for the expected damage reduction by armour and resistances.</summary>
public static class AttrStringTable
{
    /// <summary>
    /// The percent sign is part of the text, so {0} takes 25 for 25%, not 0.25.
    /// </summary>
    public static readonly LangText ArmorDesc = StringTable.getText("预期物理减伤：{0}%");
    public static readonly LangText DarkResistDesc = StringTable.getText("预期暗影减伤：{0}%");
    public static readonly LangText FlameResistDesc = StringTable.getText("预期火焰减伤：{0}%");
    /// <summary>
    /// Flash is lightning damage; holy light is LightResistDesc.
    /// </summary>
    public static readonly LangText FlashResistDesc = StringTable.getText("预期闪电减伤：{0}%");
    public static readonly LangText FreezeResistDesc = StringTable.getText("预期冰冻减伤：{0}%");
    public static readonly LangText LightResistDesc = StringTable.getText("预期圣光减伤：{0}%");
}
