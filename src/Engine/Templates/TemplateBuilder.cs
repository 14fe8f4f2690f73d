/*
 * Turns a parsed template into a tree of nodes. BuildFile walks the lines of one file, BuildLine
 * and BuildNode recurse through them, and Include enters BuildFile again with a new Scope on the
 * current node. The fields _scope, _file and _line say where the work stands; Report, Fill and
 * FindTarget read them, so they must be right before any of these runs. References wait in _later
 * until the whole tree exists, and arranging comes last. Nothing empties _later, so a builder
 * serves a single Build.
 */
using System.Numerics;
using System.Text;

namespace Engine.Templates;

/// <summary>Builds the nodes of one template. Errors in the text are reported and skipped; the rest is built.</summary>
internal sealed class TemplateBuilder(TemplateLibrary library)
{
    /// <summary>
    /// Counts the outermost file too: the 33rd file in a nested chain is reported instead of built.
    /// </summary>
    private const int DeepestInclude = 32;

    /// <summary>
    /// Each entry keeps the place where it was queued, so that a late error still names the right
    /// line and paths still start at the right file's root.
    /// </summary>
    private readonly List<(string File, int Line, Node Root, Action Work)> _later = [];
    private Scope _scope = null!;
    private string _file = "";
    private int _line;
    private int _depth;

    public TemplateLibrary Library => library;

    /// <summary>The values of the parameters in one file, and the file's root node.</summary>
    private sealed class Scope(TemplateText text, Node root)
    {
        public readonly TemplateText Text = text;
        public readonly Node Root = root;
        /// <summary>
        /// A copy, because the library caches the TemplateText and the arguments of one include
        /// must not change its defaults.
        /// </summary>
        public readonly Dictionary<string, string> Values = new(text.Parameters);

        /// <summary>The repeats in progress, the innermost last.</summary>
        public readonly List<string> Repeats = [];
    }

    public Node Build(TemplateText text)
    {
        // "UI/Parts/Button" names the root "Button"; a path without a slash is used whole, since
        // LastIndexOf then gives -1.
        var root = Node.NewTemplate(text.Path[(text.Path.LastIndexOf('/') + 1)..]);
        root.TemplatePath = text.Path;
        BuildFile(new Scope(text, root));
        // Queued work must not call Later itself: adding to the list during this loop would throw.
        foreach (var (file, line, fileRoot, work) in _later)
        {
            (_file, _line) = (file, line);
            // Deferred lookups need only the Root. The arguments of an include are not restored
            // here, but field texts were already filled in before they were queued.
            _scope = new Scope(text, fileRoot);
            work();
        }
        Arrange(root);
        return root;
    }

    /// <summary>Inner nodes first, since outer ones measure them.</summary>
    private static void Arrange(Node node)
    {
        foreach (var child in node.Children)
            Arrange(child);
        foreach (var component in node.Components)
            (component as IArranged)?.Arrange();
    }

    public void Report(string problem) => library.Report(_file, _line, problem);

    /// <summary>Runs something once all nodes exist.</summary>
    public void Later(Action work) => _later.Add((_file, _line, _scope.Root, work));

    /// <summary>"." and "../" start at the node itself, everything else at the root of the file that names it.</summary>
    public Node? FindTarget(Node from, string path)
    {
        if (path == ".")
            return from;
        if (!path.StartsWith('.'))
            return _scope.Root.Find(path);
        var node = from;
        var rest = path.AsSpan();
        // For "../../d" two turns climb to the grandparent and leave "d" to be found below it.
        // Climbing past the top makes the node null, and so the result.
        while (node != null && rest.StartsWith(".."))
        {
            node = node.Parent;
            rest = rest[2..].TrimStart('/');
        }
        rest = rest.StartsWith("./") ? rest[2..] : rest;
        return rest.IsEmpty ? node : node?.Find(rest.ToString());
    }

    private void BuildFile(Scope scope)
    {
        // Checked before _file changes, so the error points at the line with the include. The
        // count drops again on both branches.
        if (++_depth > DeepestInclude)
            Report($"{scope.Text.Path} includes itself");
        else
        {
            // Kept to be put back afterwards, so that the including file goes on with its own
            // parameters, repeats and line numbers.
            var (outer, file, line) = (_scope, _file, _line);
            (_scope, _file) = (scope, scope.Text.Path);
            foreach (var item in scope.Text.Lines)
                BuildLine(item, scope.Root);
            (_scope, _file, _line) = (outer, file, line);
        }
        _depth--;
    }

    private void BuildLine(TemplateLine line, Node parent)
    {
        _line = line.Number;
        if (line.Repeats == null)
        {
            BuildNode(line, line.Name == "." ? parent : GetOrAdd(parent, Fill(line.Name)), 0);
            return;
        }
        for (var i = 0; i < line.Repeats.Length; i++)
        {
            _scope.Repeats.Add(line.Repeats[i]);
            // The repeat is pushed first so that Fill can see it. With "{0}" in the name,
            // "Slot{0}" over a and b gives Slota and Slotb; without it, GetOrAdd would return the
            // same node each time, so a new one is made.
            BuildNode(line, line.Name.Contains("{0}") ? GetOrAdd(parent, Fill(line.Name)) : new Node(Fill(line.Name), parent), i);
            _scope.Repeats.RemoveAt(_scope.Repeats.Count - 1);
        }
    }

    private static Node GetOrAdd(Node parent, string path)
    {
        // Existing nodes are reused, which lets a line reach into what an include or an earlier
        // line built.
        foreach (var name in path.Split('/'))
            parent = parent.Children.FirstOrDefault(child => child.Name == name) ?? new Node(name, parent);
        return parent;
    }

    private void BuildNode(TemplateLine line, Node node, int index)
    {
        Component? component = null;
        // Fields go to the latest component, or to the node when there is none. Include and
        // SkipFields return the index of the last part they consumed, and the loop steps on from
        // there.
        for (var i = 0; i < line.Parts.Count; i++)
        {
            var part = line.Parts[i];
            _line = part.Line;
            switch (part.Kind)
            {
                case PartKind.Include:
                    i = Include(line.Parts, i, node);
                    // Fields that the include didn't take as arguments now apply to the node.
                    component = null;
                    break;
                case PartKind.Component when part.Name == "off":
                    node.Active = false;
                    break;
                case PartKind.Component or PartKind.FurtherComponent:
                    component = AddComponent(node, part);
                    // Its fields would otherwise land on the node and cause further errors.
                    if (component == null)
                        i = SkipFields(line.Parts, i);
                    break;
                case PartKind.MainField:
                    SetField(node, component!, ComponentKind.Of(component!.GetType())!.MainField, Fill(part.Value), index);
                    break;
                case PartKind.Field:
                    SetField(node, component, part.Name, Fill(part.Value), index);
                    break;
            }
        }
        // Children come after the parts, so that they can refine nodes that an include has just
        // added.
        foreach (var child in line.Children)
            BuildLine(child, node);
    }

    private Component? AddComponent(Node node, TemplatePart part)
    {
        if (ComponentKind.Find(part.Name) is not { } kind)
        {
            Report($"there is no component {part.Name}");
            return null;
        }
        // A plain component part reuses one of the same kind, so a line can adjust what an include
        // brought along; a FurtherComponent always adds another.
        if (part.Kind == PartKind.Component)
            foreach (var present in node.Components)
                if (ComponentKind.Of(present.GetType()) == kind)
                    return present;
        return node.Add(kind.Make());
    }

    private static int SkipFields(List<TemplatePart> parts, int at)
    {
        while (at + 1 < parts.Count && parts[at + 1].Kind is PartKind.Field or PartKind.MainField)
            at++;
        return at;
    }

    private void SetField(Node node, Component? component, string field, string value, int index)
    {
        var text = new FieldText(this, node, field, value);
        // The component is asked first, so its own field hides a node field of the same name; what
        // it declines falls through to the node.
        if (component != null && component.Read(field, text))
            return;
        switch (field)
        {
            case "at": node.LocalPosition = text.Parse<Vector3>(TextForms.TryVector); break;
            // Adds to the present position, so "at" must come before it: at 10,0,0 with step 2,0,0
            // puts index 3 at 16,0,0. Outside a repeat the index is 0 and nothing moves.
            case "step": node.LocalPosition += index * text.Parse<Vector3>(TextForms.TryVector); break;
            case "angles": node.LocalAngles = text.Parse<Vector3>(TextForms.TryVector); break;
            case "scale": node.LocalScale = text.Parse<Vector3>(TextForms.TryScale); break;
            case "tag": node.Tag = value; break;
            case "layer": SetLayer(node, value); break;
            case "enabled" when component != null: component.Enabled = text.Parse<bool>(TextForms.TryBool); break;
            default: ReportField(component, field); break;
        }
    }

    private void SetLayer(Node node, string name)
    {
        var layer = Layers.IndexOf(name);
        if (layer < 0)
            Report($"there is no layer {name}");
        else
            node.SetLayerBelow(layer);
    }

    private void ReportField(Component? component, string field)
    {
        if (component == null)
            Report($"a node has no field {field}; it has at, step, angles, scale, tag, layer");
        else if (ComponentKind.Of(component.GetType()) is { } kind)
            Report($"{kind.Name} has no field {field}; it has {string.Join(", ", kind.Fields)}");
    }

    private int Include(List<TemplatePart> parts, int at, Node node)
    {
        var name = Fill(parts[at].Name);
        var text = library.FindInclude(_scope.Text.Path, name);
        if (text == null)
        {
            Report($"there is no template {name} to include");
            return SkipFields(parts, at);
        }
        var scope = new Scope(text, node);
        // Takes the fields that directly follow as arguments, up to the first that is no parameter
        // of the included file; BuildNode handles the rest. Values are filled here, while _scope
        // is still the including file's.
        for (; at + 1 < parts.Count && parts[at + 1].Kind == PartKind.Field; at++)
        {
            var (_, field, value, _) = parts[at + 1];
            if (!text.Parameters.ContainsKey(field))
                break;
            scope.Values[field] = Fill(value);
        }
        BuildFile(scope);
        return at;
    }

    /// <summary>Substitutes the parameters in braces. Other braces stay, for texts with format placeholders.</summary>
    private string Fill(string text)
    {
        var open = text.IndexOf('{');
        if (open < 0)
            return text;
        var filled = new StringBuilder(text.Length + 16);
        var from = 0;
        while (open >= 0)
        {
            var close = text.IndexOf('}', open);
            if (close < 0)
                break;
            // An unknown name leaves "from" where it is, so its braces are copied with the text
            // after them: with a = 5, "{a} {x}" becomes "5 {x}". Inserted values are not searched
            // for braces again.
            if (ValueOf(text.AsSpan(open + 1, close - open - 1)) is { } value)
            {
                filled.Append(text, from, open - from).Append(value);
                from = close + 1;
            }
            open = text.IndexOf('{', close);
        }
        return filled.Append(text, from, text.Length - from).ToString();
    }

    private string? ValueOf(ReadOnlySpan<char> name)
    {
        // Numbers count repeats from the innermost outwards: within x and then y, {0} is y and {1}
        // is x. A level that doesn't exist gives null, so the placeholder stays in the text.
        if (int.TryParse(name, out var level))
            return level >= 0 && level < _scope.Repeats.Count ? _scope.Repeats[^(level + 1)] : null;
        var key = name.ToString().ToLowerInvariant();
        // A parameter of the file takes precedence over a constant of the same name.
        return _scope.Values.GetValueOrDefault(key) ?? library.Constants.GetValueOrDefault(key);
    }
}
