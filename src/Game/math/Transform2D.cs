/*
 * MathUtils.Mul turns a point by q, then adds p; a default value needs Set or SetIdentity first,
 * as its cosine is 0.
 */
namespace lumo.math;

/// <summary>A 2D position and rotation.</summary>
public struct Transform2D(in VInt2 position, in Rot rotation)
{
    public VInt2 p = position;
    public Rot q = rotation;

    public void Set(VInt2 position, VInt angle)
    {
        p = position;
        q.Set(angle);
    }

    public void SetIdentity()
    {
        p = VInt2.zero;
        q.SetIdentity();
    }
}
