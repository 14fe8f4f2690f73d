using System.Text.RegularExpressions;
using brav.conf;

namespace lumo.pyxo;

/// <summary>Writes the element factory's log for developers.</summary>
public static partial class sss
{
    private const string sInit = "                SpaceShip<CLASSNAME>.create = () => new CLASSNAME();";

    /// <summary>The first line of a run starts the log anew.</summary>
    private static bool first = true;

    /// <summary>A type as it is written in source: "List&lt;ProtoC.Item&gt;" for a list of a nested record.</summary>
    public static string getClassName(string fullClassName) => getClassName(fullClassName, out _, out _);

    public static string getClassName(string fullClassName, out string genericName, out string elementName)
    {
        genericName = elementName = "";
        MatchCollection matches = reTemplateName().Matches(fullClassName);
        if (matches.Count == 0)
            return fullClassName.Replace('+', '.');
        if (matches.Count > 1)
            return fullClassName;
        genericName = matches[0].Groups["generic"].Value.Replace('+', '.');
        elementName = matches[0].Groups["element"].Value.Replace('+', '.');
        return $"{genericName}<{elementName}>";
    }

    public static void genInitScript(string className) => log(sInit.Replace("CLASSNAME", className));

    public static void log(string text)
    {
        using var file = new StreamWriter(Path.Combine(Config.LogRootDir, "log/SpaceShip.log"), append: !first);
        first = false;
        if (text != "")
            file.Write(text + "\n");
    }

    [GeneratedRegex(@"(?<generic>[^`\[\],]+)`\d+\[\[(?<element>[^`\[\],]+),[^\[\]]*\]\]")]
    private static partial Regex reTemplateName();
}
