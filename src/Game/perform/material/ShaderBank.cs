using Engine.Graphics;

public static class ShaderBank
{
    /// <summary>Returns the shader from the asset bundles, else the engine's own, else null.</summary>
    public static Shader? Find(string name) =>
        (ResourceBankConfig.isLoadFromResources ? null : AssetBundleUtils.FindShader(name)) ?? Shader.Find(name);
}
