using Engine;
using Engine.Widgets;

namespace brav.localization;

/// <summary>
/// Shows the text that a template gives its label, or the hint of its input field, in the player's language, also when that
/// changes. A text that code has put there since is left alone.
/// </summary>
[Stored("langtext")]
public sealed partial class LangTextUIComponent : Component
{
    /// <summary>The sheet that holds the translations.</summary>
    [Stored] public LANG_SHEET_CODE sheetCode = LANG_SHEET_CODE.LCS_UI;

    private TextInput? m_input;
    private Label? m_label;
    private LangText? m_langText;
    private string m_shown = "";
    private int m_region;

    private string text
    {
        get => m_input?.DefaultText ?? m_label!.Text;
        set
        {
            m_input?.DefaultText = value;
            m_label?.Text = value;
        }
    }

    public void OnUpdate()
    {
        if (m_region != LocalizationConfigure.region)
            showText();
    }

    protected override void OnCreated()
    {
        m_input = Node.Get<TextInput>();
        m_label = m_input == null ? Node.Need<Label>() : null;
        m_shown = text;
        m_langText = m_shown.Length > 0 ? new LangText(m_shown, sheetCode) : null;
    }

    protected override void OnEnabled()
    {
        showText();
        LangTextComponentManager.getInstance().add(this);
    }

    protected override void OnDisabled() => LangTextComponentManager.getInstance().rmv(this);

    private void showText()
    {
        m_region = LocalizationConfigure.region;
        if (m_langText != null && text == m_shown)
            text = m_shown = m_langText.getText() ?? "";
    }
}
