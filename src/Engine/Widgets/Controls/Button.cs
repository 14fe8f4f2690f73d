using Engine.Graphics;

namespace Engine.Widgets;

public enum ButtonLook
{
    Normal = 0,
    Hover = 1,
    Pressed = 2,
    Disabled = 3,
}

/// <summary>
/// Gives a node the look of a button. Three things about it are separate: the look, which may be Disabled while taps
/// still arrive; the component's enabled flag, which stops its reactions and can be read back; and the touch area, which
/// lets taps through when it's off. <see cref="IsEnabled"/> sets all three.
/// </summary>
public partial class Button : Component, ITouchHandler, IMoving
{
    private const float FadeTime = 0.15f;

    private Widget? _target;
    [Stored("normal")] private Color? _normal;
    [Stored("hover")] private Color? _hover;
    [Stored("pressed")] private Color? _pressed;
    [Stored("disabled")] private Color? _disabled;
    private Color _fadeFrom;
    private float _fadeLeft;
    private bool _isHovered;
    private bool _isHeld;

    /// <summary>The widget that is tinted; by default the one on the node.</summary>
    [Stored]
    public Widget? Target
    {
        get => _target ??= Node.Get<Widget>();
        set => _target = value;
    }

    /// <summary>By default the target's initial colour.</summary>
    public Color NormalColor
    {
        get => _normal ??= Target?.Color ?? Color.White;
        set
        {
            _normal = value;
            ShowColor(immediately: true);
        }
    }

    /// <summary>By default lighter than the normal colour, except for a greyscale, which a lighter colour would end.</summary>
    public Color HoverColor
    {
        get => _hover ?? (Sprite.SelectsGreyscale(NormalColor)
            ? NormalColor
            : Color.Lerp(NormalColor, Color.White with { A = NormalColor.A }, 0.5f));
        set => _hover = value;
    }

    public Color PressedColor
    {
        get => _pressed ?? NormalColor * new Color(0.75f, 0.75f, 0.75f);
        set => _pressed = value;
    }

    public Color DisabledColor
    {
        get => _disabled ?? NormalColor * new Color(0.5f, 0.5f, 0.5f);
        set => _disabled = value;
    }

    public ButtonLook Look { get; private set; }

    /// <summary>Off: no taps, and the disabled look.</summary>
    public bool IsEnabled
    {
        get => Enabled;
        set
        {
            Enabled = value;
            if (Node.Get<TouchArea>() is { } area)
                area.Enabled = value;
            SetLook(value ? ButtonLook.Normal : ButtonLook.Disabled, immediately: true);
        }
    }

    public void SetLook(ButtonLook look, bool immediately = false)
    {
        _ = NormalColor;
        Look = look;
        ShowColor(immediately);
    }

    public virtual void OnHover(bool isOver)
    {
        _isHovered = isOver;
        ShowColor(immediately: false);
    }

    /// <summary>A look that code has set is left alone.</summary>
    public virtual void OnPress(bool isDown)
    {
        if (isDown && Look == ButtonLook.Normal)
        {
            _isHeld = true;
            SetLook(ButtonLook.Pressed);
        }
        else if (!isDown && _isHeld)
        {
            _isHeld = false;
            if (Look == ButtonLook.Pressed)
                SetLook(ButtonLook.Normal);
        }
    }

    public virtual void OnClick() { }
    public virtual void OnDragOver(Node dragged) { }
    public virtual void OnDragOut(Node dragged) { }

    protected override void OnDisabled()
    {
        _isHovered = false;
        Motions.Remove(this);
        _fadeLeft = 0;
        if (Target is { } target && _normal != null)
            target.Color = ShownColor;
    }

    void IMoving.Advance(float seconds)
    {
        _fadeLeft = Math.Max(_fadeLeft - seconds, 0);
        if (Target is { } target)
            target.Color = Color.Lerp(ShownColor, _fadeFrom, _fadeLeft / FadeTime);
        if (_fadeLeft == 0)
            Motions.Remove(this);
    }

    private Color ShownColor => Look switch
    {
        ButtonLook.Hover => HoverColor,
        ButtonLook.Pressed => PressedColor,
        ButtonLook.Disabled => DisabledColor,
        _ => _isHovered ? HoverColor : NormalColor,
    };

    private void ShowColor(bool immediately)
    {
        if (Target is not { } target)
            return;
        _ = NormalColor;
        if (immediately || !IsOn)
        {
            Motions.Remove(this);
            _fadeLeft = 0;
            target.Color = ShownColor;
            return;
        }
        if (target.Color == ShownColor)
            return;
        _fadeFrom = target.Color;
        _fadeLeft = FadeTime;
        Motions.Add(this);
    }
}
