namespace brav.vrk.battle.perform.common;

/// <summary>A number that is set on an overlay material before it is shown.</summary>
public readonly record struct ShaderParam(string propertyName, float fValue);

/// <summary>Asks for all materials of a unit to be replaced by an overlay. The factories fill a pooled request and return it.</summary>
public sealed class MaterialChangeRequest : IClassObject
{
    public readonly List<ShaderParam> parameters = [];
    public string matAssetPath = "";

    /// <summary>The overlay takes over the colours and the texture of what it covers.</summary>
    public bool copyMaterialProperties;

    public static MaterialChangeRequest createFrozen(MaterialChangeRequest request) => request.use("Effects/Material/Frozen");

    public static MaterialChangeRequest createStealth(MaterialChangeRequest request) => request.use("Effects/Material/Stealth");

    public static MaterialChangeRequest createShadow(MaterialChangeRequest request) => request.use("Effects/Material/Shadow");

    /// <param name="ratio">How far the unit has turned to stone, from 0 to 1.</param>
    public static MaterialChangeRequest createPatrify(MaterialChangeRequest request, float ratio)
    {
        request.use("Effects/Material/Patrify");
        request.copyMaterialProperties = true;
        request.addFloatParam("_PatrifyBlend", ratio);
        return request;
    }

    public void addFloatParam(string name, float value) => parameters.Add(new ShaderParam(name, value));

    public void reset()
    {
        matAssetPath = "";
        copyMaterialProperties = false;
        parameters.Clear();
    }

    public void onClassObjectRelease() => reset();

    private MaterialChangeRequest use(string path)
    {
        reset();
        matAssetPath = path;
        return this;
    }
}
