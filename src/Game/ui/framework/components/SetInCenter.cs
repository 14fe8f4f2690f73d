using Engine;

/// <summary>Centres its node between two others, once, after they have been laid out.</summary>
public sealed partial class SetInCenter : Component, IFirstFrame
{
    [Stored] public Node objL = null!;
    [Stored] public Node objR = null!;
    [Stored] public bool Horizontal = true;
    [Stored] public bool NeedWaitFrame = true;

    void IFirstFrame.OnFirstFrame() => Run(place());

    private IEnumerator<Wait> place()
    {
        if (NeedWaitFrame)
            yield return Wait.NextFrame;
        var middle = (objL.WorldPosition + objR.WorldPosition) / 2;
        var position = Node.WorldPosition;
        Node.WorldPosition = Horizontal ? position with { X = middle.X } : position with { Y = middle.Y };
    }
}
