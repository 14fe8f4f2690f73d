namespace lumo.pyxo;

/// <summary>A linked list of records that the codec and the element factory know as a container of its own.</summary>
public class FLinkedList<T> : LinkedList<T>;
