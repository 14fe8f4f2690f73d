using System.Diagnostics.CodeAnalysis;
using brav.vrk.battle.logic.skill.templates;
using Engine;

namespace brav.vrk.battle.logic.skill;

// File layout: the length-prefixed header, the number of templates, then each length-prefixed template.
public partial class SkillInfoEx
{
    private static readonly StreamMessage g_message = new();

    /// <summary>Reads the definition file of a path. Templates that don't read cleanly are kept as far as they were read.</summary>
    public LoadResult load(string filename)
    {
        // Set even if the file is missing: such a definition gives an inactive skill.
        if (string.IsNullOrEmpty(m_info.templatePath))
            m_info.templatePath = filename;

        var result = new LoadResult();
        if (filename.StartsWith("Data", StringComparison.Ordinal))
            return result;

        m_headerInfo.clear();
        this.filename = filename;
        if (findContent(filename) is not { } content)
        {
            result.code = LoadResult.NOT_READ;
            return result;
        }

        SkillHeaderInfo header = m_headerInfo;
        List<SkillTemplateBase> read = [];
        debuger.assert(parseTemplates(content, ref header, ref read, ref result), $"load skill:{filename} failed");
        if (templates == null)
            templates = read;
        else
            templates.AddRange(read);
        return result;
    }

    /// <summary>Returns null if the file is missing, which is logged once, or damaged.</summary>
    private static byte[]? findContent(string filename)
    {
        try
        {
            return DataResLoader.getDataAsset("Data/" + filename);
        }
        catch (Exception failure) when (failure.InnerException is IOException)
        {
            Log.WarningOnce($"There is no skill definition '{filename}'.");
            return null;
        }
    }

    /// <summary>Reads a whole definition file.</summary>
    /// <returns>False if the header is malformed or a template class is unknown.</returns>
    public static bool parseTemplates(
        byte[] content, ref SkillHeaderInfo header, ref List<SkillTemplateBase> templates, ref LoadResult result)
    {
        result.failedIndex = [];
        g_message.reset();
        g_message.writeData(content);
        long headerLength = g_message.unpackLength();
        int start = g_message.readPos;
        header.load(g_message);
        if (g_message.readPos - start != headerLength)
            return false;

        var count = 0;
        g_message.unpack(ref count);
        for (var i = 0; i < count; i++)
        {
            if (!tryParseTemplate(out SkillTemplateBase? template, out bool isClean))
                return false;
            template.index = (byte)i;
            if (!isClean)
                result.failedIndex.Add(i);
            templates.Add(template);
        }
        return true;
    }

    private static bool tryParseTemplate([NotNullWhen(true)] out SkillTemplateBase? template, out bool isClean)
    {
        var length = (ushort)g_message.unpackLength();
        byte[] buffer = g_message.readData(length, out int start);
        using var _ = Pooled.take(out StreamMessage body);
        body.reset();
        body.writeData(buffer, start, length);

        ushort active = 0;
        body.unpack(ref active);
        string? name = null;
        body.unpack(ref name);
        template = SkillClasses.createTemplate(name);
        isClean = template != null && tryUnpack(template, body) && body.readPos == length;
        if (template != null)
            template.active = active;
        return template != null;
    }

    private static bool tryUnpack(SkillTemplateBase template, Message body)
    {
        try
        {
            template.unpack(ref body);
            return true;
        }
        catch (Exception error) when (error is OutOfBoundException or InvalidDataException)
        {
            return false;
        }
    }

    /// <summary>The outcome of reading a definition.</summary>
    public sealed class LoadResult
    {
        public const int LOADED = 0;
        public const int NOT_READ = 1;
        public const int DAMAGED_JSON = 2;

        public int code;

        /// <summary>The indexes of the templates that failed to parse.</summary>
        public SortedSet<int>? failedIndex;
    }
}
