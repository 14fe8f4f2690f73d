using brav.conf;
using brav.vrk.battle.fwordsensor;

namespace brav.vrk.common;

/// <summary>The words that names and chats must not have, and the rules for names.</summary>
public sealed class ForbidWordInfoReader : DataReader<ForbidWordInfoReader, ForbidWordInfo>
{
    private static readonly string[] specialWords =
    [
        "~", "`", "!", "@", "#", "$", "%", "^", "&", "*", "(", ")", "=", "+", "[", "]", "{", "}", "\\", "|", ";", ":", "'",
        "\"", ",", "<", ".", ">", "/", "?",
    ];

    private static readonly string[] specialCNWords =
    [
        "·", "！", "￥", "……", "（", "）", "——", "【", "】", "、", "；", "：", "”", "“", "’", "‘", "《", "》", "？",
    ];

    /// <summary>Whether a character may have this name; otherwise a toast says why not.</summary>
    /// <param name="replaceText">The name with its forbidden words masked.</param>
    public bool checkNickName(string value, out string replaceText)
    {
        replaceText = value;
        if (checkSpecialWord(value))
            return refuse(CommonStringTable.NameIncludeSpecialCharacter);

        var isOversea = GMConfig.Instance.isOverSeaChannel() || GMConfig.Instance.isOverseaDebugChannel();
        if (!isOversea && !isLocalLanguage(value))
            return refuse(CommonStringTable.CurrentOnlySupportNumberAndEng);
        if (!isOversea && !checkOneLanguage(value))
            return refuse(CommonStringTable.NameOnlyIncludeOneKindOfLanguage);

        return !checkIfForbidden(value, out replaceText) || refuse(CommonStringTable.NameConflitOrIncludeSensitive);
    }

    /// <param name="replaceText">The text with its forbidden words masked.</param>
    public bool checkIfForbidden(string value, out string replaceText)
    {
        replaceText = value;
        if (!FwordSensor.Instance.HasFword(value))
            return false;
        replaceText = getReplacedForbiddenWord(value);
        return true;
    }

    public string getReplacedForbiddenWord(string value) => FwordSensor.Instance.Replace(value);

    public bool checkSpecialWord(string name) =>
        contains(name, specialWords) || contains(name, specialCNWords);

    public bool isLocalLanguage(string text) => text.All(unit => isChinese(unit) || isNum(unit) || isEnglish(unit));

    /// <summary>Digits mix with every script, but two scripts don't mix.</summary>
    public bool checkOneLanguage(string name) => isChinese(name) || isEnglish(name);

    public bool isChinese(string text) => text.All(unit => isChinese(unit) || isNum(unit));

    public bool isEnglish(string text) => text.All(unit => isEnglish(unit) || isNum(unit));

    public bool isChinese(char unit) => unit is >= '\u4e00' and <= '\u9fbb';

    public bool isNum(char unit) => char.IsAsciiDigit(unit);

    public bool isEnglish(char unit) => char.IsAsciiLetter(unit);

    private static bool contains(string name, string[] words) => words.Any(word => name.Contains(word, StringComparison.Ordinal));

    private static bool refuse(LangText reason)
    {
        ToastModule.getInstance().show(reason, ToastLocation.Low, ToastLength.Short);
        return false;
    }
}
