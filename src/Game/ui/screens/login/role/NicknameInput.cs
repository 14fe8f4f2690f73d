using brav.vrk.common;
using Engine.Widgets;

namespace game.ui.uidata;

/// <summary>An input for a character's name, which has to pass the client's rules and the publisher's word service.</summary>
public sealed class NicknameInput(TextInput input)
{
    public string text
    {
        get => input.Value;
        set => input.Value = value;
    }

    /// <summary>Checks the text as it is now. A refusal is shown as a toast, and masks the offending words in the input.</summary>
    /// <param name="onChecked">Gets the name that passed, or null.</param>
    public void check(Action<string?> onChecked)
    {
        var name = text;
        if (!ForbidWordInfoReader.getInstance().checkNickName(name, out var masked))
        {
            text = masked;
            onChecked(null);
            return;
        }

        SarvidoSdkWebRequest.Instance.checkSensitiveNickname(name, (error, cleaned) =>
        {
            if (error != "")
            {
                Toast.low(error);
                text = cleaned;
            }
            onChecked(error == "" ? name : null);
        });
    }
}
