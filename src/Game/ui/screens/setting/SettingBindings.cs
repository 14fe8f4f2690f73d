using Engine;
using Engine.Widgets;

namespace ui.uidata.setting;

/// <summary>Ties widgets to the stores of settings: a change is written at once, and <see cref="refresh"/> reads all again.</summary>
internal sealed class SettingBindings(Node root)
{
    private readonly List<Action> m_readers = [];

    public void refresh()
    {
        foreach (var read in m_readers)
            read();
    }

    public void toggle(string path, Func<bool> read, Action<bool> write)
    {
        var toggle = root.Need<Toggle>(path);
        m_readers.Add(() => toggle.SetSilently(read()));
        toggle.Changed += _ =>
        {
            write(toggle.Value);
            refresh();
        };
    }

    /// <summary>The setting follows the finger, but is written to disk only when the drag ends.</summary>
    public Slider slider(string path, Func<float> read, Action<float> write)
    {
        var slider = root.Need<Slider>(path);
        m_readers.Add(() => slider.Value = read());
        slider.Changed += _ =>
        {
            Preferences.Defer();
            write(slider.Value);
        };
        slider.DragEnded += static _ => Preferences.Flush();
        return slider;
    }

    /// <summary>A row of toggles of which one is selected; the store holds its index.</summary>
    public void choice(IEnumerable<string> paths, Func<int> read, Action<int> write)
    {
        foreach (var (index, path) in paths.Index())
        {
            var option = root.OnClick(path, () =>
            {
                write(index);
                refresh();
            });
            m_readers.Add(() => option.Need<Toggle>().SetSilently(read() == index));
        }
    }

    /// <summary>Shows a node only while a condition holds.</summary>
    public void showIf(string path, Func<bool> condition)
    {
        var node = root.Need(path);
        m_readers.Add(() => node.Active = condition());
    }
}
