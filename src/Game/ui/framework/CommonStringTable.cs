/// <summary>Texts that are used everywhere.</summary>
[Pending]
public static class CommonStringTable
{
    public static readonly LangText REFRESH_LEFT_TIMEWITHDAY = StringTable.getText("{0}天{1}");
}
