/*
 * Loads and saves skill definitions for editing tools, each as a binary file with a JSON
 * companion. editorLoad() prefers the companion through loadJson() and falls back to
 * parseTemplates() on the binary file. editorSave() serializes everything with dumpTemplates()
 * before it writes to disk. Two pairs must stay in step: dumpTemplates() with parseTemplates(),
 * and saveJson() with loadJson().
 */
using System.Text.Json;
using System.Text.Json.Nodes;
using brav.vrk.battle.logic.skill.templates;

namespace brav.vrk.battle.logic.skill;

// For editing tools, which write each definition with a JSON companion file beside it. The game only reads definitions.
public partial class SkillInfoEx
{
    private const string ACTIVE = "active";
    private const string DETAIL = "detail";
    /// <summary>
    /// Definitions whose names end like this are saved without a companion.
    /// </summary>
    private const string NO_COMPANION = ".asv";
    /// <summary>
    /// The length of ".bytes" with its dot. For "fire.bytes", companionOf() keeps "fire" and
    /// appends the last character, "s".
    /// </summary>
    private const int EXTENSION_LENGTH = 6;

    private static readonly JsonSerializerOptions g_readable = new() { WriteIndented = true };

    /// <summary>Reads a definition from its JSON companion, or from the binary file if there is no readable companion.</summary>
    public static LoadResult editorLoad(string filename, ref SkillHeaderInfo header, ref List<SkillTemplateBase> templates)
    {
        var result = new LoadResult();
        if (loadJson(filename, ref header, ref templates, ref result))
            return result;

        // Starts afresh, because a failed loadJson() may have left a damaged code and some failed
        // indexes. The template list needs no such reset, since loadJson() adds to it only on
        // success.
        result = new LoadResult();
        try
        {
            if (!parseTemplates(File.ReadAllBytes(filename), ref header, ref templates, ref result))
                result.code = LoadResult.NOT_READ;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or OutOfBoundException)
        {
            result.code = LoadResult.NOT_READ;
        }
        // Stricter than parseTemplates(), which still returns true when single templates fail. The
        // list is null if the file could not be opened.
        if (result.failedIndex?.Count > 0)
            result.code = LoadResult.NOT_READ;
        return result;
    }

    /// <summary>Writes a definition and its companion. Neither is touched when the definition can't be written.</summary>
    public static void editorSave(string filename, SkillHeaderInfo header, List<SkillTemplateBase> templates)
    {
        byte[] content = dumpTemplates(header, templates);
        // A bare file name has an empty folder part, which CreateDirectory would reject.
        if (Path.GetDirectoryName(filename) is { Length: > 0 } folder)
            Directory.CreateDirectory(folder);
        saveJson(filename, header, templates);
        File.WriteAllBytes(filename, content);
    }

    /// <summary>Serializes a definition file.</summary>
    public static byte[] dumpTemplates(SkillHeaderInfo header, List<SkillTemplateBase> templates)
    {
        var file = new StreamMessage();
        // Each part is built here first, because its length must be known before its content is
        // written to the file.
        var part = new StreamMessage();
        header.dump(part);
        append(file, part);
        file.pack(templates.Count);
        foreach (SkillTemplateBase template in templates)
        {
            part.reset();
            // The order matters: tryParseTemplate() reads the active value first, then the class
            // name and the members.
            part.pack((ushort)template.active);
            template.pack(part);
            // The reader cuts the length to 16 bits, so a template of 65540 bytes would be read as
            // one of 4 bytes.
            debuger.assert(part.getSize() <= ushort.MaxValue, $"{template} 长度超过65535");
            append(file, part);
        }
        // The buffer can be larger than the message, so exactly getSize() bytes are copied from
        // its start position.
        return file.getCacheData(out int start).AsSpan(start, file.getSize()).ToArray();
    }

    /// <summary>Adds the templates of a definition's companion.</summary>
    /// <returns>False if the companion is missing or unreadable.</returns>
    public static bool loadJson(string filename, ref SkillHeaderInfo header, ref List<SkillTemplateBase> templates, ref LoadResult result)
    {
        string companion = companionOf(filename);
        if (!File.Exists(companion))
            return false;

        result.code = LoadResult.LOADED;
        result.failedIndex = [];
        // Collected separately, so that a companion that breaks off halfway adds nothing to the
        // caller's list.
        List<SkillTemplateBase> read = [];
        try
        {
            // A companion that holds just "null", which saveJson() writes for an empty list,
            // parses to null and counts as a successful load of no templates.
            foreach (JsonNode? element in JsonNode.Parse(File.ReadAllText(companion))?.AsArray() ?? [])
            {
                // The detail object's first key is the full class name and its value holds the
                // members. A missing key throws and lands in the catch below, while a reported
                // member error only marks the template as failed and keeps it.
                var hasError = false;
                (string name, JsonNode? members) = element![DETAIL]!.AsObject().First();
                var template = (SkillTemplateBase)JsonUtils.loadObjectFromJson(name, typeof(SkillTemplateBase), members, ref hasError);
                template.active = element[ACTIVE]!.GetValue<int>();
                if (hasError)
                    result.failedIndex.Add(read.Count);
                read.Add(template);
            }
        }
        catch (Exception error)
        {
            debuger.error("{0}: {1}", companion, error.Message);
            result.code = LoadResult.DAMAGED_JSON;
            return false;
        }
        templates.AddRange(read);
        return true;
    }

    public static void saveJson(string filename, SkillHeaderInfo header, List<SkillTemplateBase> templates)
    {
        if (filename.EndsWith(NO_COMPANION, StringComparison.Ordinal))
            return;

        var root = new JsonArray();
        foreach (SkillTemplateBase template in templates)
        {
            var detail = new JsonObject();
            JsonUtils.dumpObjectToJson(template.GetType().FullName!, template, detail, plainLists: true);
            root.Add(new JsonObject { [ACTIVE] = template.active, [DETAIL] = detail });
        }
        File.WriteAllText(companionOf(filename), root.Count == 0 ? "null" : root.ToJsonString(g_readable));
    }

    /// <summary>"fire.bytes" has "fires_jt.json".</summary>
    private static string companionOf(string filename) => $"{filename[..^EXTENSION_LENGTH]}{filename[^1]}_jt.json";

    /// <summary>
    /// Writes the length prefix that the reader needs to find the end of the part. The part is not
    /// reset here; the caller does that before refilling it.
    /// </summary>
    private static void append(StreamMessage file, StreamMessage part)
    {
        file.packLength(part.getSize());
        file.writeData(part.getCacheData(out int start), start, part.getSize());
    }
}
