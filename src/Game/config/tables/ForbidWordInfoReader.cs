namespace brav.vrk.common;

/// <summary>The words that names and chats must not have.</summary>
public sealed class ForbidWordInfoReader : DataReader<ForbidWordInfoReader, ForbidWordInfo>
{
    [Pending]
    public bool checkNickName(string value, out string replaceText)
    {
        replaceText = value;
        return true;
    }

    [Pending]
    public bool checkIfForbidden(string value, out string replaceText)
    {
        replaceText = value;
        return false;
    }

    [Pending]
    public string getReplacedForbiddenWord(string value) => value;
}
