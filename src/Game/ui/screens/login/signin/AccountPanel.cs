using Engine;
using Engine.Widgets;

namespace game.ui.uidata;

/// <summary>The forms for signing in by name and for registering. The last name and password are remembered.</summary>
public sealed class AccountPanel
{
    private const string NAME_KEY = "userName";

    private readonly Node m_root;
    private readonly Node m_signupTable;
    private readonly Form m_login;
    private readonly Form m_signup;

    public AccountPanel(Node root, Action<string, string> login, Action<string, string> register)
    {
        m_root = root;
        m_signupTable = root.Need("SignupTable");
        m_login = new Form(root);
        m_signup = new Form(m_signupTable);

        var signupButton = m_signupTable.Need<Button>("Button");
        var registering = new RequestLock(isHeld => signupButton.IsEnabled = !isHeld);
        root.OnClick("Login", () => m_login.submit(login));
        root.OnClick("Signup", openSignup);
        m_signupTable.OnClick("Close", () => m_signupTable.Active = false);
        m_signupTable.OnClick("Button", () => m_signup.submit((name, password) =>
        {
            register(name, password);
            registering.hold();
        }));
    }

    public void setActive(bool active)
    {
        m_root.Active = active;
        m_signupTable.Active = false;
    }

    public void reset() => m_login.fill(Preferences.GetText(NAME_KEY), SavedPassword.load());

    public void remember(string name, string password)
    {
        Preferences.Set(NAME_KEY, name);
        SavedPassword.save(password);
        m_login.fill(name, password);
    }

    public void openSignup()
    {
        m_signup.fill("", "");
        m_signupTable.Active = true;
    }

    private sealed class Form(Node root)
    {
        private readonly TextInput m_name = root.Need<TextInput>("UserName/spr_userName");
        private readonly TextInput m_password = root.Need<TextInput>("PassWord/spr_password");

        public void fill(string name, string password)
        {
            m_name.Value = name;
            m_password.Value = password;
        }

        /// <summary>Calls <paramref name="send"/> with the name and the password, or shows a toast if one is empty.</summary>
        public void submit(Action<string, string> send)
        {
            if (m_name.Value == "")
                Toast.middle(LoginStringTable.ServerLoginErrorUserNameIsEmpty);
            else if (m_password.Value == "")
                Toast.middle(LoginStringTable.ServerLoginErrorPasswordIsEmpty);
            else
                send(m_name.Value, m_password.Value);
        }
    }
}
