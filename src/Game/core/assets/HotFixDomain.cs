using System.Reflection;
using System.Runtime.Loader;
using System.Security.Cryptography;
using Engine;

namespace brav.resource;

/// <summary>Holds code that a patch brought. Nothing in the program calls into it.</summary>
public sealed class HotFixDomain
{
    private const string KEY_FILE = "hotfix.pem";

    private readonly AssemblyLoadContext m_context = new("hotfix");

    public IEnumerable<Assembly> libraries => m_context.Assemblies;

    /// <summary>Verifies the bytes' signature against the packaged public key; false if there is no key.</summary>
    public static bool isSigned(byte[] library, byte[] signature)
    {
        var file = Path.Combine(Folders.Packaged, KEY_FILE);
        if (!File.Exists(file))
            return false;
        using var key = ECDsa.Create();
        key.ImportFromPem(SafeFile.ReadText(file));
        return key.VerifyData(library, signature, HashAlgorithmName.SHA256);
    }

    public void load(byte[] library) => m_context.LoadFromStream(new MemoryStream(library));
}
