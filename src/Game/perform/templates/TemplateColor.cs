using System.Numerics;
using Engine.Graphics;

namespace brav.vrk.battle.perform.skill.templates;

/// <summary>A colour in a skill file, each channel in thousandths.</summary>
[Record]
public partial class TemplateColor
{
    public int r;
    public int g;
    public int b;
    public int a = 1000;

    public Color toColor() => new(new Vector4(r, g, b, a) / 1000);
}
