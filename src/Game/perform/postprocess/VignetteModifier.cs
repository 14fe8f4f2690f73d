using System.Numerics;
using brav.setting;
using brav.vrk.battle.logic;
using Engine;
using Engine.Graphics;
using Engine.Stage;

namespace brav.vrk.battle.perform.postprocess;

/// <summary>The colours that add up to the vignette's.</summary>
public enum MaskColorChannel
{
    Base,
    DamageWarning,
    TemplateColor,
    Count,
}

/// <summary>Darkens its camera's picture on dark floors, except for the holes of the <see cref="VignetteDigger"/>s in view.</summary>
public sealed partial class VignetteModifier : Component, IBeforePicture
{
    private const int OVER_TIME = 5;

    /// <summary>How far outside the picture a hole may lie and still reach into it.</summary>
    private const float MARGIN = 0.5f;

    /// <summary>Leaves only the corners shaded.</summary>
    private static readonly Vector4 WIDE_HOLE = new(0.5f, 0.5f, 0.85f, 1);

    public static SecondStatistic vignettedStatistic;

    private readonly Color[] m_colorMasks = new Color[(int)MaskColorChannel.Count];

    /// <summary>A hole of this radius reaches as far as the picture is wide.</summary>
    [Stored] public int refPixelWidth = 1920;

    [Stored] private Color m_originalColor = Color.Black;

    /// <summary>The floor is dark. Set for each floor when its stage is dressed.</summary>
    public static new bool Enabled { get; set; }

    public void setMaskColor(Color color, MaskColorChannel channel) => m_colorMasks[(int)channel] = color;

    public Color getMaskColor(MaskColorChannel channel) => m_colorMasks[(int)channel];

    public void OnBeforePicture(Camera camera)
    {
        removeFadedHoles();
        ScreenEffects effects = camera.Effects;
        effects.Vignette = Enabled || GameQualitySetting.Instance.vignetteEnabled;
        if (!effects.Vignette)
            return;

        vignettedStatistic.startRoutine();
        effects.VignetteColor = mixColor();
        Array.Clear(effects.Holes);
        if (Enabled)
            fillHoles(effects.Holes, camera.View);
        else
            effects.Holes[0] = WIDE_HOLE;
        vignettedStatistic.stopRoutine();
    }

    protected override void OnCreated()
    {
        vignettedStatistic.init("vignetted", OVER_TIME);
        setMaskColor(m_originalColor, MaskColorChannel.Base);
    }

    protected override void OnDestroyed()
    {
        while (VignetteDigger.DataList.Count > 0)
            VignetteDigger.removeData(VignetteDigger.DataList[^1]);
    }

    private static void removeFadedHoles()
    {
        List<VignetteDigger.Data> holes = VignetteDigger.DataList;
        for (int i = holes.Count - 1; i >= 0; i--)
        {
            if (holes[i].isPending())
                VignetteDigger.removeData(holes[i]);
        }
    }

    private static bool isNearPicture(float place) => place is >= -MARGIN and <= 1 + MARGIN;

    private Color mixColor()
    {
        Vector4 sum = Color.Black.ToVector();
        foreach (Color mask in m_colorMasks)
            sum += mask.ToVector();
        return new Color(sum);
    }

    private void fillHoles(Vector4[] holes, Viewpoint view)
    {
        var count = 0;
        foreach (VignetteDigger.Data hole in VignetteDigger.DataList)
        {
            Vector3 place = view.ToViewport(hole.worldPosition);
            if (count < holes.Length && hole.radius > 0 && place.Z > 0 && isNearPicture(place.X) && isNearPicture(place.Y))
                holes[count++] = new Vector4(place.X, place.Y, hole.radius / refPixelWidth, hole.getIntensity());
        }
    }
}
