using Engine;
using Engine.Widgets;

/// <summary>Shows the hint that a template gives a text input in the player's language.</summary>
public sealed class UpdateInputInfo : Component
{
    private TextInput? m_inputName;
    private string m_inputDefault = "";

    protected override void OnCreated()
    {
        m_inputName = Node.Get<TextInput>();
        if (m_inputName == null)
            debuger.log("wu");
        else
            m_inputDefault = m_inputName.DefaultText;
    }

    protected override void OnEnabled()
    {
        if (m_inputName != null)
            m_inputName.DefaultText = StringTable.getText(m_inputDefault, LANG_SHEET_CODE.LCS_UI).getText() ?? "";
    }
}
