using System.Security.Cryptography;
using System.Text;
using Engine;

namespace game.ui.uidata;

/// <summary>The password of the last sign-in, encrypted by the system for its user. Only Windows has such a storage; elsewhere it isn't kept.</summary>
public static class SavedPassword
{
    private const string KEY = "protectedPassword";

    /// <summary>Older versions kept the password in the clear under this key.</summary>
    private const string OLD_KEY = "passWord";

    /// <summary>Returns an empty text if there is none that this user can read.</summary>
    public static string load()
    {
        if (Preferences.Has(OLD_KEY))
        {
            save(Preferences.GetText(OLD_KEY));
            Preferences.Remove(OLD_KEY);
        }

        if (!OperatingSystem.IsWindows() || !Preferences.Has(KEY))
            return "";
        try
        {
            var cipher = Convert.FromBase64String(Preferences.GetText(KEY));
            return Encoding.UTF8.GetString(ProtectedData.Unprotect(cipher, optionalEntropy: null, DataProtectionScope.CurrentUser));
        }
        catch (Exception error) when (error is CryptographicException or FormatException)
        {
            Preferences.Remove(KEY);
            return "";
        }
    }

    public static void save(string password)
    {
        if (!OperatingSystem.IsWindows())
            return;
        var cipher = ProtectedData.Protect(Encoding.UTF8.GetBytes(password), optionalEntropy: null, DataProtectionScope.CurrentUser);
        Preferences.Set(KEY, Convert.ToBase64String(cipher));
    }
}
