namespace brav.localization;

/// <summary>The player has chosen another language.</summary>
public sealed class LangChangeEvent : EventBase
{
    public static readonly LangChangeEvent Instance = new();

    public int region_l; // before
    public int region_r; // after

    public void setParam(int region_l, int region_r)
    {
        this.region_l = region_l;
        this.region_r = region_r;
    }
}
