using Engine.Graphics;
using Engine.Stage;

namespace brav.setting;

/// <summary>The fog of the scene as it was when someone first asked: effects start from it.</summary>
public sealed class FogSetting
{
    private static FogSetting? g_instance;

    /// <summary>Linear fog: its start and the way from there to its end. Other fog: its density, and 0.</summary>
    public readonly float[] fogInitValue;

    private FogSetting()
    {
        var fog = Mood.Lighting.Fog;
        fogInitValue = fog.Mode == FogMode.Linear ? [fog.Start, fog.End - fog.Start] : [fog.Density, 0];
    }

    public static FogSetting Instance => g_instance ??= new FogSetting();
}
