Effect/Ring
