using Engine.Graphics;
using Engine.Stage;

namespace brav.setting;

/// <summary>The scene's fog as it was at the first access; effects start from it.</summary>
public sealed class FogSetting
{
    private static FogSetting? g_instance;

    /// <summary>Linear fog: its start and its length. Other fog: its density, and 0.</summary>
    public readonly float[] fogInitValue;

    private FogSetting()
    {
        var fog = Mood.Lighting.Fog;
        fogInitValue = fog.Mode == FogMode.Linear ? [fog.Start, fog.End - fog.Start] : [fog.Density, 0];
    }

    public static FogSetting Instance => g_instance ??= new FogSetting();
}
