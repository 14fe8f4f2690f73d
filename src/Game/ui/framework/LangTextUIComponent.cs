using Engine;
using Engine.Widgets;

namespace brav.localization;

/// <summary>Shows the text that a template gives its label in the player's language, also when that changes.</summary>
[Stored("langtext")]
public sealed partial class LangTextUIComponent : Component
{
    /// <summary>Where the translations stand.</summary>
    [Stored] public LANG_SHEET_CODE sheetCode = LANG_SHEET_CODE.LCS_UI;

    private Label m_label;
    private LangText m_langText;
    private int m_region;

    public void OnUpdate()
    {
        if (m_region != LocalizationConfigure.region)
            showText();
    }

    protected override void OnCreated()
    {
        m_label = Node.Need<Label>();
        m_langText = new LangText(m_label.Text, sheetCode);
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
        m_label.Text = m_langText.getText() ?? "";
    }
}
