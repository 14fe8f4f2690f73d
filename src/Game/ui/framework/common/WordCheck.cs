using brav.vrk.common;
using Engine;
using Engine.Widgets;

namespace game.ui.common;

/// <summary>
/// Checks an input against the local word list and then with the publisher's service, one check at a time. A refusal shows
/// a toast and masks the input. The callback gets the text that was checked, whatever the input holds by then.
/// </summary>
public sealed class WordCheck
{
    /// <summary>Set while a text is being checked. A scene change destroys it without calling back.</summary>
    private SarvidoSdkWebRequest? m_service;

    public void checkName(TextInput input, Action<string> onPassed)
    {
        if (ForbidWordInfoReader.getInstance().checkNickName(input.Value, out var masked))
            askService(input, author: null, onPassed);
        else
            input.Value = masked;
    }

    /// <param name="author">The writer's nickname; null has the service judge the text by its rules for names.</param>
    public void checkText(TextInput input, LangText refusal, string? author, Action<string> onPassed)
    {
        if (ForbidWordInfoReader.getInstance().checkIfForbidden(input.Value, out var masked))
            refuse(input, refusal, masked);
        else
            askService(input, author, onPassed);
    }

    private static void refuse(TextInput input, string? reason, string masked)
    {
        Toast.low(reason);
        input.Value = masked;
    }

    private void askService(TextInput input, string? author, Action<string> onPassed)
    {
        if (m_service.IsAlive())
            return;
        m_service = SarvidoSdkWebRequest.Instance;
        var text = input.Value;
        if (author == null)
            m_service.checkSensitiveNickname(text, onVerdict);
        else
            m_service.checkSensitiveText(author, text, onVerdict);

        void onVerdict(string error, string masked)
        {
            m_service = null;
            if (error == "")
                onPassed(text);
            else
                refuse(input, error, masked);
        }
    }
}
