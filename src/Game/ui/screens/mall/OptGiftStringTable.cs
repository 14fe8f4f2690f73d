/// <summary>
/// Holds the text that says how many can be selected.
/// </summary>
public static class OptGiftStringTable
{
    public static readonly LangText CanSelectCount = StringTable.getText("可选数量: {0}");
}
