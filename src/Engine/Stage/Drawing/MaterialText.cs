/*
 * Builds a material by starting from the lit shader and applying the text's fields one by one; a
 * field that Set refuses ends the reading with an exception naming its line.
 */
using Engine.Graphics;
using Engine.Templates;

namespace Engine.Stage;

/// <summary>Parses a material: ".: shader=Figure/Frozen texture=Effects/Ice queue=2500 _Color=#88ccff".</summary>
internal static class MaterialText
{
    public static Material Read(string path, string source)
    {
        // Fields of all lines share one dictionary, so a name given twice throws here, even on
        // different lines.
        var fields = TemplateSyntax.Read(path, source).Lines.SelectMany(line => line.Parts).ToDictionary(part => part.Name, part => part);
        var material = new Material(Shader.Lit) { Name = path };
        foreach (var (name, part) in fields)
            if (!Set(material, name, part.Value))
                throw new TemplateException(path, part.Line, $"\"{part.Value}\" is no value for {name}");
        return material;
    }

    private static bool Set(Material material, string name, string value)
    {
        switch (name)
        {
            case "shader":
                material.Shader = Shader.Find(value)!;
                // This replaces any queue set before, so a queue field counts only when applied
                // after the shader.
                material.Queue = material.Shader?.DefaultQueue ?? 0;
                return material.Shader != null;
            case "texture":
                material.Texture = AssetStore.Load<Texture>(value);
                return material.Texture != null;
            case "queue":
                // Text such as "abc" leaves queue at 0, which the next line refuses like a
                // negative number.
                material.Queue = int.TryParse(value, out var queue) ? queue : 0;
                return queue > 0;
        }
        var property = MaterialProperty.Find(name);
        if (property.IsColor && Color.TryParse(value, out var color))
            material.Set(property, color);
        else if (property.Exists && TextForms.TryNumber(value, out var number))
            material.Set(property, number);
        else
            return false;
        return true;
    }
}
