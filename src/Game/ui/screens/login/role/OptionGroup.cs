using Engine;
using Engine.Widgets;

namespace game.ui.uidata;

/// <summary>A grid of presets of which one is chosen. An option's index is its id in the preset table.</summary>
public sealed class OptionGroup
{
    private readonly Node[] m_options;
    private readonly Action<uint> m_apply;

    /// <param name="initOption">Sets an option's icon or colour from its preset.</param>
    /// <param name="apply">Applies a preset to the model.</param>
    public OptionGroup(Node grid, Action<Node, uint> initOption, Action<uint> apply)
    {
        m_options = [.. grid.Children];
        m_apply = apply;
        foreach (var (place, option) in m_options.Index())
        {
            initOption(option, (uint)place);
            option.OnClick("", () => choose(place));
        }
    }

    public byte chosen { get; private set; }

    public void choose(int index)
    {
        chosen = (byte)index;
        foreach (var (place, option) in m_options.Index())
            option.Need("Selected").Active = place == index;
        m_apply(chosen);
    }
}
